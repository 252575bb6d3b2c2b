import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LiveCycle } from './LiveCycle';

const ask = vi.fn();
let cycle: LiveCycle;

/** How often the city was asked in these seconds. */
function askedWithin(seconds: number): number {
  ask.mockClear();
  vi.advanceTimersByTime(seconds * 1000);
  return ask.mock.calls.length;
}

beforeEach(() => {
  vi.useFakeTimers();
  cycle = new LiveCycle(ask);
  cycle.restart();
});
afterEach(() => {
  cycle.pause();
  vi.useRealTimers();
});

test('asks every 8 seconds', () => {
  expect(ask).toHaveBeenCalledTimes(1);
  expect(askedWithin(24)).toBe(3);
});

test('asks nothing while the page is not seen, whatever arrives meanwhile', () => {
  cycle.pause();
  cycle.restart();
  expect(askedWithin(60)).toBe(0);
  cycle.resume();
  expect(askedWithin(7.9)).toBe(0);
  expect(askedWithin(8.1)).toBe(2);
});

test('a short look does not start it for good', () => {
  cycle.pause();
  cycle.resume();
  vi.advanceTimersByTime(3000);
  cycle.pause();
  expect(askedWithin(60)).toBe(0);
});
