import { expect, test } from 'vitest';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import { busMarkers } from './busMarkers';
import type { LineStop } from './LineInfo';

const stops = ['a', 'b', 'c', 'd'].map((serial) => ({ serial }) as LineStop);
const bus = (serial: string, isAtStation = true, time = '2018-03-01 12:00:00') => ({
  serial,
  isAtStation,
  time,
});

const line = (firstBus: string, lastBus: string) => ({ firstBus, lastBus }) as BusLine;
const daily = line('06:00', '22:00');

test('buses at one place share a marker; one past the last station has none', () => {
  const markers = busMarkers([bus('b'), bus('d', false), bus('b'), bus('b', false), bus('x')], stops, daily);
  expect(markers.map(({ place, count }) => [place, count])).toEqual([
    [3, 1],
    [2, 2],
  ]);
});

test('a marker moves on with its bus', () => {
  const before = busMarkers([bus('d'), bus('a')], stops, daily);
  // The first has ended its way, another has set out behind the second.
  const after = busMarkers([bus('b'), bus('a', false)], stops, daily, before);
  expect(after[0]!.key).toBe(before[1]!.key);
  expect(before.map(({ key }) => key)).not.toContain(after[1]!.key);
});

test.each([
  ['22:31:00', '06:00', '22:00', true],
  ['22:29:59', '06:00', '22:00', false],
  ['never', '06:00', '22:00', false],
  ['22:31:00', '--', '22:00', true],
  ['23:50:00', '5:30', '00:30', false],
  ['01:05:00', '5:30', '00:30', true],
  ['05:28:00', '5:30', '00:30', false],
  ['12:00:00', '5:30', '00:30', false],
  ['02:05:00', '21:30', '01:30', true],
  ['21:28:00', '21:30', '01:30', false],
])('at %s a bus of a line from %s to %s is the last one: %s', (clock, first, last, isLast) => {
  const [marker] = busMarkers([bus('a', true, `2018-03-01 ${clock}`)], stops, line(first, last));
  expect(marker!.isLastBus).toBe(isLast);
});
