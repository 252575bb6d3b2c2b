import { expect, test } from 'vitest';
import { withLongNames } from './longNames';

test('names grow to 30 characters, and nothing else changes', () => {
  const record = { NAME: '12', BUSNAMES: ['K8'], ID: '1012', TITLE: '', STATION_COUNT: 3, ADDR_ID: '8001' };
  const long = JSON.parse(withLongNames(JSON.stringify({ LIST: [record] }))).LIST[0];
  expect(long).toEqual({
    ...record,
    NAME: expect.stringMatching(/^12.{28}$/),
    BUSNAMES: [expect.stringMatching(/^K8.{28}$/)],
  });
  expect(withLongNames('no record')).toBe('no record');
});
