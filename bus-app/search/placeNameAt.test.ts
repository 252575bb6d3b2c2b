import { afterEach, expect, test } from 'vitest';
import { placeNameAt } from './placeNameAt';

const position = { longitude: '119.65', latitude: '29.08' };

/** A map service that answers every question alike. */
function mapAnswers(status: string, result: object): void {
  window.AMap = {
    service: (_name, ready) => ready(),
    Geocoder: class {
      getAddress([longitude, latitude]: string[], answer: (status: string, result: object) => void) {
        expect({ longitude, latitude }).toEqual(position);
        answer(status, result);
      }
    },
  };
}

afterEach(() => {
  window.AMap = undefined;
});

test('the map service names the places that the phone does not', async () => {
  mapAnswers('complete', { info: 'OK', regeocode: { formattedAddress: '人民路1号' } });
  expect(await placeNameAt(position)).toBe('人民路1号');
  expect(await placeNameAt({ ...position, add: '云台区人民路1号' })).toBe('云台区人民路1号');

  for (const [status, result] of [
    ['error', {}],
    ['complete', { info: 'INVALID_USER_KEY', regeocode: { formattedAddress: '?' } }],
    ['no_data', { info: 'OK' }],
  ] as const) {
    mapAnswers(status, result);
    expect(await placeNameAt(position)).toBeUndefined();
  }
});
