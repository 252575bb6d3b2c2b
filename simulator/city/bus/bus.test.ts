/*
 * Checks the bus part of the simulated city, mostly through its calls, with a few direct looks at
 * the courses and the buses on them. One instance of the part serves the tests that make calls,
 * and it reads the time from the shared variable now, so a test moves the clock by assigning to
 * it. Ids and positions taken from one reply or from the map go into the next call, which ties the
 * replies to one another: a planned ride, for instance, must match the stops that its line lists.
 */
import { expect, test } from 'vitest';
import type { ApiCall } from '../../../contract/ApiCall';
import {
  busesFromStation,
  linesOfStation,
  planRoute,
  queryLine,
  type RoutePlan,
  searchBus,
} from '../../../contract/bus';
import type { Asker, City } from '../answer';
import { bus } from './bus';
import { courses } from './courses';
import { centre, placeNamed, positionOf } from './places';
import { busesOnTheWay } from './vehicles';

/**
 * Keeps its value from test to test, so a test that depends on the hour sets it first; the
 * countdown below leaves it 472 seconds past 9:30.
 */
let now = new Date(2024, 4, 20, 9, 30);
/**
 * The clock is all that this city has, so a call that needs residents or another shared member
 * would fail here.
 */
const answers = bus({ now: () => now } as City);

function ask<Parameters, Body>(call: ApiCall<Parameters, Body>, parameters: Parameters): Body {
  const { reply } = answers.find(({ path }) => path === call.path)!;
  // The asker has no user, which is enough for calls made with answer; one made with answerUser
  // would throw the session refusal.
  return reply(parameters, {} as Asker) as Body;
}

const later = (from: Date, seconds: number) => new Date(from.getTime() + seconds * 1000);

test('every line goes from neighbour to neighbour and meets each platform once', () => {
  for (const { line, stops } of courses) {
    const longest = ['K8', '旅游专线'].includes(line.name) ? 3500 : 1700;
    stops.slice(1).forEach((stop, index) => {
      // As slice(1) shifts the indexes by one, stops[index] is the stop before this one.
      const way = stop.metres - stops[index]!.metres;
      expect(way, `${line.name}: ${stop.name}`).toBeLessThanOrEqual(longest);
    });
    // The id includes the side of the street, so a line may pass one place twice if it uses
    // different platforms. Finding a stop by its id relies on this.
    expect(new Set(stops.map((stop) => stop.stationId)).size, line.name).toBe(stops.length);
  }
});

test.each([7.5, 13, 21.9, 0.75])('at %d o’clock buses drive on and never back', (hour) => {
  // The Date constructor carries the minutes over into hours: 7.5 becomes minute 450, which is
  // 7:30.
  const start = new Date(2024, 4, 20, 0, hour * 60);
  let seen = 0;
  for (const course of courses) {
    const end = course.stops.at(-1)!.metres;
    const after = busesOnTheWay(course, later(start, 8));
    for (const { metres } of busesOnTheWay(course, start).filter((one) => one.metres < end)) {
      seen++;
      // At 7 metres a second a bus covers at most 56 metres in these 8 seconds, so 60 leaves a
      // little room.
      expect(after.some((one) => one.metres >= metres && one.metres <= metres + 60)).toBe(true);
    }
  }
  // Without a bus on any course the loops above would pass without comparing anything.
  expect(seen).toBeGreaterThan(0);
});

test('a bus counts down to a station, stands there and gives way to the next', () => {
  const start = new Date(2024, 4, 20, 9, 30);
  const stationId = ask(queryLine, { SUB_ROUTEID: '1012', BUS_DIRECTION: '1', CITY_CODE: '' })
    .BUS_STATIONS[4]!.STATION_ID;
  const counts: number[] = [];
  for (let seconds = 0; seconds < 480; seconds += 8) {
    now = later(start, seconds);
    const live = ask(busesFromStation, { SUBROUTE_ID: 1012, SAME_ID: stationId, TYPE: 1 });
    expect(live.STAITON_ID).toBe(stationId);
    const count = live.SIMPLE_DISTANCES[0]!.STOP_NBR;
    // Only changes are kept, so 60 samples shrink to the few numbers below; -99 is the count while
    // the bus stands at the stop.
    if (count !== counts.at(-1)) counts.push(count);
  }
  expect(counts).toEqual([2, 1, 0, -99, 4, 3]);
});

test('a station of the other direction stands for its opposite', () => {
  const there = ask(queryLine, { SUB_ROUTEID: '1012', BUS_DIRECTION: '1', CITY_CODE: '' }).BUS_STATIONS;
  const back = ask(queryLine, { SUB_ROUTEID: '1012', BUS_DIRECTION: '2', CITY_CODE: '' }).BUS_STATIONS;
  const live = ask(busesFromStation, { SUBROUTE_ID: 1012, SAME_ID: there[4]!.STATION_ID, TYPE: 2 });
  expect(back.find(({ STATION_ID }) => STATION_ID === live.STAITON_ID)?.STATION_NAME).toBe('人民广场');
  expect(live.STAITON_ID).not.toBe(there[4]!.STATION_ID);
});

test('some lines run one way only: the city makes no way back up, and tells it in two ways', () => {
  const wayBack = (SUB_ROUTEID: string) => ask(queryLine, { SUB_ROUTEID, BUS_DIRECTION: '2', CITY_CODE: '' });
  expect(() => wayBack('1203')).toThrow('没有找到这条线路');
  expect(wayBack('1204').BUS_STATIONS).toEqual([]);
  expect(wayBack('1201').BUS_STATIONS).toHaveLength(20);
});

test('lists come in pages beside the number of all', () => {
  // 21 places have this text in their names, so the pages hold 8, 8, 5 and none.
  const pages = [1, 2, 3, 4].map((PAGE_INDEX) =>
    ask(searchBus, { IMPORT: '路口', PAGE_INDEX: String(PAGE_INDEX), PAGE_CAPACITY: '8' }),
  );
  const names = pages.flatMap((page) => page.STATION_LIST.map(({ NAME }) => NAME));
  expect(new Set(names).size).toBe(pages[0]!.STATION_COUNT);
  expect(pages[3]!.STATION_LIST).toEqual([]);

  // A search gives the place's number with a 0 behind it, here 1180 for place 118, and
  // linesOfStation drops that last digit again.
  const { ID } = ask(searchBus, { IMPORT: '火车站', PAGE_INDEX: '1', PAGE_CAPACITY: '5' }).STATION_LIST[0]!;
  const station = { IMPORT: ID, LONGITUDE: '', LATITUDE: '', PAGE_CAPACITY: 10 };
  const [first, second] = [1, 2].map((PAGE_INDEX) => ask(linesOfStation, { ...station, PAGE_INDEX }));
  expect(first!.LIST.length + second!.LIST.length).toBe(first!.COUNT);
  const loop = first!.LIST.find(({ UPBUSESINFO }) => UPBUSESINFO.BUS_NAME === '环城1路');
  expect(loop?.DOWNBUSESINFO).toEqual({});
});

function plansBetween(from: string, to: string, LINE_TYPE: 1 | 2): RoutePlan[] {
  // The start is then moved 0.002 degrees east, about 195 metres, so that boarding at this place
  // takes a walk long enough to be a step.
  const [start, end] = [from, to].map((name) => positionOf(placeNamed(name)));
  const { COUNT, LIST } = ask(planRoute, {
    START_LONGITUDE: String(start!.LONGITUDE + 0.002),
    START_LATITUDE: String(start!.LATITUDE),
    END_LONGITUDE: String(end!.LONGITUDE),
    END_LATITUDE: String(end!.LATITUDE),
    QUERY_NUMBER: 5,
    LINE_TYPE,
  });
  expect(COUNT).toBe(LIST.length);
  return LIST;
}

test.each([
  ['人民广场', '高铁南站'],
  ['泓岭大学', '中心医院(新院)'],
  ['师范学院', '市政府'],
  ['火车站', '软件园'],
])('every way from %s to %s can be walked and ridden', (from, to) => {
  now = new Date(2024, 4, 20, 9, 30);
  const [fewChanges, fewStops] = [plansBetween(from, to, 1), plansBetween(from, to, 2)];
  expect(fewChanges.length).toBeGreaterThan(1);
  for (const { STEPS, ALL_STOP_NUMBER, BUSNAMES } of [...fewChanges, ...fewStops]) {
    STEPS.slice(1).forEach((step, index) => {
      expect(step.STEP_START_NAME).toBe(STEPS[index]!.STEP_END_NAME);
    });
    const rides = STEPS.filter(({ STEP_TYPE }) => STEP_TYPE === '2');
    expect(rides.map(({ BUS_NAMES }) => BUS_NAMES)).toEqual(BUSNAMES);
    expect(rides.reduce((sum, { BUS_STOP_NUM }) => sum + BUS_STOP_NUM, 0)).toBe(ALL_STOP_NUMBER);
    for (const { SUB_ROUTE_ID, SUB_TYPE, STATIONS, BUS_STOP_NUM } of rides) {
      const line = { SUB_ROUTEID: String(SUB_ROUTE_ID), BUS_DIRECTION: String(SUB_TYPE), CITY_CODE: '' };
      const ids = ask(queryLine, line).BUS_STATIONS.map(({ STATION_ID }) => STATION_ID);
      const on = ids.indexOf(STATIONS![0]!.STATION_ID);
      const ridden = STATIONS!.map(({ STATION_ID }) => STATION_ID);
      // A ride of n stops lists n + 1 stations, as both the boarding and the leaving stop are
      // included.
      expect(ridden).toEqual(ids.slice(on, on + BUS_STOP_NUM + 1));
    }
  }
  const changes = fewChanges.map(({ BUSNAMES }) => BUSNAMES.length);
  // toSorted copies, so the order received is compared with a sorted one and not with itself.
  expect(changes).toEqual(changes.toSorted((a, b) => a - b));
  const stops = fewStops.map(({ ALL_STOP_NUMBER }) => ALL_STOP_NUMBER);
  expect(stops).toEqual(stops.toSorted((a, b) => a - b));
});

test('plans nothing to where no bus goes', () => {
  expect(plansBetween('云岫山缆车站', '开发区管委会', 1)).toEqual([]);
  // This start is well over 100 kilometres from the centre, so no stop is within walking distance;
  // the reply is an empty list and not a refusal.
  const beyond = {
    START_LONGITUDE: '121.47',
    START_LATITUDE: '31.23',
    QUERY_NUMBER: 5,
    LINE_TYPE: 1,
  } as const;
  const end = { END_LONGITUDE: String(centre.longitude), END_LATITUDE: String(centre.latitude) };
  expect(ask(planRoute, { ...beyond, ...end })).toEqual({ COUNT: 0, LIST: [] });
});
