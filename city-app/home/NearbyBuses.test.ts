import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { NearbyStation } from '../../contract/bus';
import { listen } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { markDeviceReady } from '../../framework/runtime/phone/deviceReady';
import { beginVisit, endVisit } from '../../framework/runtime/visit';
import type { Nearby } from './CityBusModule';
import { NearbyBuses } from './NearbyBuses';

const LIST: NearbyStation[] = [
  {
    ID: '7',
    NAME: '火车站',
    LONGITUDE: 117.2,
    LATITUDE: 34.2,
    LINES: [
      {
        BUSES_UP: {
          SUBROUTE_ID: 1001,
          SUBROUTE_NAME: '1',
          TYPE: 1,
          STOP_NBR: 2,
          BUS_START_STATION: '高铁南站',
          BUS_END_STATION: '北苑小区',
        },
      },
    ],
  },
];

const position = vi.fn();
const toasts: string[] = [];
listen(ToastEvent, ({ text }) => toasts.push(text));

let nearby: Nearby;
let buses: NearbyBuses;

beforeEach(() => {
  beginVisit();
  localStorage.clear();
  toasts.length = 0;
  vi.useFakeTimers();
  markDeviceReady();
  position.mockImplementation((found) => found('{"longitude":117.2,"latitude":34.2}'));
  const done = (answer: (value?: unknown) => void) => answer();
  Object.assign(window, {
    x_location: {
      isGPSOpen: (answer: (value: boolean) => void) => answer(true),
      startService: done,
      stopService: done,
      getCurrentPosition: position,
    },
  });
  nearby = { state: 'looking', stations: [] };
  buses = new NearbyBuses((change) => {
    nearby = { ...nearby, ...change };
  });
});

afterEach(() => {
  endVisit();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const answerWith = (reply: object) =>
  vi.spyOn(window, 'fetch').mockImplementation(async () => new Response(JSON.stringify(reply)));

const stationsAway = () => nearby.stations[0]?.lines[0]?.directions[0]?.stationsAway;

test('without reception it asks every 3 seconds, else every 15, and the user hears of a trouble once', async () => {
  const broken = answerWith({ RSPCD: '12', RSPMSG: '系统繁忙' });
  buses.reload();
  await vi.advanceTimersByTimeAsync(31_000);
  expect(broken).toHaveBeenCalledTimes(3);

  const gone = vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError());
  await vi.advanceTimersByTimeAsync(15_000);
  gone.mockClear();
  await vi.advanceTimersByTimeAsync(15_000);
  expect(gone).toHaveBeenCalledTimes(5);
  expect(toasts).toEqual(['系统繁忙', '网络好像开小差咯']);
});

test.each(['isGPSOpen', 'startService', 'getCurrentPosition', 'stopService'])(
  'a phone that never answers %s holds up neither a refresh nor the next bus',
  async (action) => {
    answerWith({ RSPCD: '000000', RSPMSG: 'succeed', BODY: { LIST } });
    const { x_location } = window as unknown as { x_location: Record<string, unknown> };
    const answer = x_location[action];
    x_location[action] = () => {};
    const refresh = vi.fn();
    buses.reload().then(refresh);
    await vi.advanceTimersByTimeAsync(15_000);
    expect(refresh).toHaveBeenCalled();

    x_location[action] = answer;
    await vi.advanceTimersByTimeAsync(15_000);
    expect(nearby.state).toBe('live');
  },
);

test('an answer that takes its time counts', async () => {
  vi.spyOn(window, 'fetch').mockImplementation((_, { signal } = {}) => {
    const reply = new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY: { LIST } }));
    return new Promise((answer, fail) => {
      setTimeout(() => answer(reply), 8000);
      signal!.addEventListener('abort', fail);
    });
  });
  buses.reload();
  await vi.advanceTimersByTimeAsync(8000);
  expect(nearby.state).toBe('live');
});

test('who comes back after a while does not see where the buses were then', async () => {
  answerWith({ RSPCD: '000000', RSPMSG: 'succeed', BODY: { LIST } });
  await buses.reload();
  expect(stationsAway()).toBe(2);

  endVisit();
  await vi.advanceTimersByTimeAsync(61_000);
  position.mockImplementation(() => {});
  beginVisit();
  await vi.advanceTimersByTimeAsync(0);
  expect(nearby.stations[0]!.name).toBe('火车站');
  expect(stationsAway()).toBe(-1);
});
