import { expect, test } from 'vitest';
import { busMarkers } from './busMarkers';
import type { LineStop } from './LineInfo';

const stops = ['a', 'b', 'c', 'd'].map((serial) => ({ serial }) as LineStop);
const bus = (serial: string, isAtStation = true, time = '2018-03-01 12:00:00') => ({
  serial,
  isAtStation,
  time,
});

test('buses at one place share a marker; one past the last station has none', () => {
  const markers = busMarkers(
    [bus('b'), bus('d', false), bus('b'), bus('b', false), bus('x')],
    stops,
    '22:00',
  );
  expect(markers.map(({ place, count }) => [place, count])).toEqual([
    [3, 1],
    [2, 2],
  ]);
});

test('a marker moves on with its bus', () => {
  const before = busMarkers([bus('d'), bus('a')], stops, '22:00');
  // The first has ended its way, another has set out behind the second.
  const after = busMarkers([bus('b'), bus('a', false)], stops, '22:00', before);
  expect(after[0]!.key).toBe(before[1]!.key);
  expect(before.map(({ key }) => key)).not.toContain(after[1]!.key);
});

test.each([
  ['22:31:00', true],
  ['22:29:59', false],
  ['never', false],
])('a bus that reports at %s after a last departure at 22:00', (clock, isLast) => {
  const [marker] = busMarkers([bus('a', true, `2018-03-01 ${clock}`)], stops, '22:00');
  expect(marker!.isLastBus).toBe(isLast);
});
