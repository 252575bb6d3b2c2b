import { expect, test } from 'vitest';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import { nextBuses } from './nextBuses';

const line = (firstBus: string, lastBus: string) => ({ firstBus, lastBus }) as BusLine;
const at = (clock: string) => new Date(`2024/03/01 ${clock}`);
const live = (...coming: [stationsAway: number, metres: number][]) => ({
  vehicles: [],
  stationId: '',
  coming: coming.map(([stationsAway, metres]) => ({ stationsAway, metres })),
});

test.each([
  ['05:30', '06:00', '22:00', '首班车未发出'],
  ['12:00', '06:00', '22:00', '等待发车'],
  ['23:30', '06:00', '22:00', '暂无车辆信息'],
  ['15:00', '18:00', '02:00', '首班车未发出'],
  ['01:00', '18:00', '02:00', '等待发车'],
  ['10:00', '18:00', '02:00', '暂无车辆信息'],
  ['12:00', '05:30', '00:30', '等待发车'],
  ['23:50', '05:30', '00:30', '等待发车'],
  ['00:10', '05:30', '00:30', '等待发车'],
  ['00:31', '05:30', '00:30', '首班车未发出'],
  ['04:00', '5:30', '24:30', '首班车未发出'],
  ['00:10', '5:30', '24:30', '等待发车'],
  ['13:00', '5:30', '22:00', '等待发车'],
  ['03:00', '00:00', '24:00', '等待发车'],
  ['19:10', '17:00', '19:00', '等待发车'],
  ['12:00', '--', '22:00', '等待发车'],
  ['12:00', '--', '--', '暂无车辆信息'],
])('without a bus at %s a line from %s to %s says %s', (clock, first, last, text) => {
  expect(nextBuses(live(), line(first, last), true, at(clock))).toEqual([{ text, isWaiting: true }]);
});

test('an empty street is no reason to wait', () => {
  const [bus] = nextBuses(live(), line('06:00', '22:00'), false, at('12:00'));
  expect(bus!.text).toBe('暂无车辆信息');
});

test('the nearest three buses, as far as they are known', () => {
  const buses = nextBuses(
    live([-99, 0], [0, 120], [3, 0], [5, 850]),
    line('06:00', '22:00'),
    true,
    at('12:00'),
  );
  expect(buses).toEqual([{ text: '已经到站' }, { text: '即将进站' }, { stations: 3, text: '站' }]);
  expect(nextBuses(live([3, 850]), line('06:00', '22:00'), true, at('12:00'))).toEqual([
    { stations: 3, text: '站', metres: 850 },
  ]);
});
