import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../runtime/visit';
import { HTTPException, KQException } from '../server/failures';
import { Poller, type Question } from './Poller';

/** How each look so far ended; an open one holds the function that ends it. */
let looks: (Question & { end: (next?: number) => void })[];
let poller: Poller;

beforeEach(() => {
  vi.useFakeTimers();
  looks = [];
  poller = new Poller((question) => new Promise((end) => looks.push({ ...question, end })), {
    everyMs: 8000,
  });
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

test('to start it once more leaves the answer that is on its way, and ends with it', async () => {
  poller.start();
  await pass(2500);
  const hasEnded = vi.fn();
  poller.start().then(hasEnded);
  await pass(2500);
  expect(looks.map(({ signal }) => signal.aborted)).toEqual([false]);
  expect(hasEnded).not.toHaveBeenCalled();
  looks[0]!.end();
  await pass(0);
  expect(hasEnded).toHaveBeenCalled();
});

test('beside a look that is silent for long another one begins, and the first answer counts', async () => {
  poller.start();
  await pass(3000);
  for (const _ of '12') poller.start();
  await pass(3000);
  poller.start();
  expect(looks).toHaveLength(3);
  expect([1, 2].map((look) => looks[look]!.onFailure(late))).toEqual([false, true]);
  looks[1]!.end();
  await pass(0);
  expect(looks[0]!.signal.aborted).toBe(false);
  looks[0]!.end();
  await pass(0);
  expect(looks[2]!.signal.aborted).toBe(true);
  await pass(7999);
  expect(looks).toHaveLength(4);
});

test('a clock that is put back holds up nothing', async () => {
  poller.start();
  vi.setSystemTime(Date.now() - 5 * 60_000);
  looks[0]!.end();
  await pass(8000);
  expect(looks).toHaveLength(2);
});

const offline = new HTTPException(0, '');
const late = new HTTPException(-1, '');
const refused = new KQException('', '12', '');

test.each([
  ['without reception every 3 seconds', offline, 3000],
  ['after a refusal as usual', refused, 8000],
])('%s', async (_, failure, period) => {
  poller.start();
  looks[0]!.onFailure(failure);
  looks[0]!.end();
  await pass(period - 1);
  expect(looks).toHaveLength(1);
  await pass(1);
  expect(looks).toHaveLength(2);
});

test('a trouble is told once, until there was an answer or something else is looked for', async () => {
  const told: boolean[] = [];
  const meet = async (failure?: HTTPException | KQException) => {
    const { onFailure, end } = looks.at(-1)!;
    if (failure) told.push(!onFailure(failure));
    end();
    await pass(8000);
  };
  poller.start();
  for (const failure of [offline, late, refused, refused, undefined, refused]) await meet(failure);
  poller.restart();
  await meet(refused);
  expect(told).toEqual([true, false, true, false, true, true]);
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

test('what waits at each return looks at once when it has begun under another page', async () => {
  endVisit();
  const look = vi.fn(async () => {});
  const waiting = new Poller(look, { everyMs: 8000, afterResumeMs: 8000 });
  onTestFinished(() => waiting.stop());
  waiting.start();
  for (const _ of '12') {
    beginVisit();
    await pass(7000);
    expect(look).toHaveBeenCalledOnce();
    endVisit();
  }
});

test('a look says when the next one is wanted, or that none is', async () => {
  poller.restart();
  looks[0]!.end(3000);
  await pass(3000);
  looks[1]!.end(Number.POSITIVE_INFINITY);
  await pass(60_000);
  expect(looks).toHaveLength(2);
});
