import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Poller } from './Poller';
import { beginVisit, endVisit } from './visit';

/** How each look so far ended; an open one holds the function that ends it. */
let looks: { signal: AbortSignal; end: (next?: number) => void }[];
let poller: Poller;

beforeEach(() => {
  vi.useFakeTimers();
  looks = [];
  poller = new Poller((signal) => new Promise((end) => looks.push({ signal, end })), { everyMs: 8000 });
});
afterEach(() => {
  poller.stop();
  beginVisit();
  vi.useRealTimers();
});

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test('one question at a time, counted from when it was asked', async () => {
  poller.restart();
  await pass(20_000);
  expect(looks).toHaveLength(1);
  looks[0]!.end();
  await pass(0);
  expect(looks).toHaveLength(2);
  looks[1]!.end();
  await pass(7999);
  expect(looks).toHaveLength(2);
  await pass(1);
  expect(looks).toHaveLength(3);
});

test('a restart takes the place of the question under way', async () => {
  poller.restart();
  poller.restart();
  expect(looks.map(({ signal }) => signal.aborted)).toEqual([true, false]);
  looks[0]!.end(1);
  await pass(5000);
  expect(looks).toHaveLength(2);
});

test('a covered page asks nothing, and looks at once when it is seen again', async () => {
  poller.restart();
  looks[0]!.end();
  await pass(0);
  endVisit();
  await pass(60_000);
  poller.restart();
  expect(looks).toHaveLength(1);
  beginVisit();
  expect(looks).toHaveLength(2);
});

test('a look says when the next one is wanted, or that none is', async () => {
  poller.restart();
  looks[0]!.end(3000);
  await pass(3000);
  looks[1]!.end(Number.POSITIVE_INFINITY);
  await pass(60_000);
  expect(looks).toHaveLength(2);
});
