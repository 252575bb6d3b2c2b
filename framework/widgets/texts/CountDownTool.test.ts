import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { timeText } from '../../runtime/texts/serverTime';
import { beginVisit, endVisit } from '../../runtime/visit';
import { CountDownTool } from './CountDownTool';

const ended = vi.fn();
let tool: CountDownTool;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 20, 12) });
  tool = new CountDownTool();
  tool.addEventListener('countdown-end', ended);
});
afterEach(() => {
  tool.remove();
  ended.mockReset();
  beginVisit();
  vi.useRealTimers();
});

const shown = () => page.getByRole('timer').element().textContent;
async function countDown(ms: number) {
  tool.to = timeText(new Date(Date.now() + ms), 'yyyy-MM-dd HH:mm:ss');
  document.body.append(tool);
  await tool.updateComplete;
}
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test.each([
  [59_000, '00:00:59'],
  [90_061_000, '25:01:01'],
  [360_000_000, '100:00:00'],
  [-5000, '00:00:00'],
])('%d ms are "%s"', async (ms, text) => {
  await countDown(ms);
  expect(shown()).toBe(text);
});

test('counts to zero and tells that once', async () => {
  await countDown(3000);
  await wait(2500);
  expect([shown(), ended.mock.calls.length]).toEqual(['00:00:00', 0]);
  await wait(600);
  expect([shown(), ended.mock.calls.length]).toEqual(['00:00:00', 1]);
  endVisit();
  beginVisit();
  await wait(5000);
  expect(ended).toHaveBeenCalledOnce();
});

test('is right at once after a pause, and after the phone has slept', async () => {
  await countDown(60_000);
  endVisit();
  await wait(20_000);
  beginVisit();
  await tool.updateComplete;
  expect(shown()).toBe('00:00:40');

  vi.setSystemTime(Date.now() + 30_000);
  await wait(1000);
  expect(shown()).toBe('00:00:09');
  endVisit();
  vi.setSystemTime(Date.now() + 30_000);
  beginVisit();
  expect(ended).toHaveBeenCalledOnce();
});
