import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { pageCalm } from '../../framework/page/pageCalm';
import { listen } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { readLocal, readLocalObject, writeLocal } from '../../framework/runtime/store/localStore';
import { clearUserBean, parseUserBean } from '../../framework/runtime/store/session';
import { beginVisit } from '../../framework/runtime/visit';
import { checkLastPointTask, checkPointTask } from './checkPointTask';
import { buildUndoneTaskMap, undoneTasks } from './undoneTasks';

const asked = vi.spyOn(window, 'fetch');
const toasts: string[] = [];
listen(ToastEvent, ({ text }) => toasts.push(text));

const answer = (body: object) =>
  asked.mockImplementation(
    async () => new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY: body })),
  );

const undone = () => readLocalObject(undoneTasks.key);

// A page looks once by itself for what another has begun: here before the tests, not in the middle of one.
beforeAll(async () => {
  dispatchEvent(new Event('pointerdown'));
  await pageCalm;
  await import('./completeTask');
});

beforeEach(() => {
  asked.mockReset();
  toasts.length = 0;
  window.taskconfig = { '/buscard/bind': 'bind', 'vcard/pay/result ': 'ride', 'user/info/update': 'profile' };
  writeLocal(undoneTasks.key, '{"bind":"T1","ride":"T5"}');
});

test.each(['buscard-api/buscard/bind', '/vcard/pay/result'])('%s is the action of a task', async (path) => {
  answer({ DONE_STATE: 0 });
  await checkPointTask(path);
  expect(asked).toHaveBeenCalledTimes(1);
  expect(Object.keys(undone()!)).toHaveLength(1);
});

test('nothing is asked for other calls, tasks that are done, or without tasks', async () => {
  for (const path of ['buscard/bind/list', 'user-api/user/info/update', 'points/task/done']) {
    await checkPointTask(path);
  }
  writeLocal(undoneTasks.key, '[]');
  await checkPointTask('buscard/bind');
  expect(asked).not.toHaveBeenCalled();
});

test('a daily task is announced at once and forgotten later, from the list as it is by then', async () => {
  answer({ DONE_STATE: '1', TASK_TYPE: 2, POINTS: 5.7, TITLE: '使用乘车码' });
  const checked = checkPointTask('vcard/pay/result');
  await expect.poll(() => toasts).toEqual(['恭喜您完成每日任务: 使用乘车码,获得5试豆']);
  writeLocal(undoneTasks.key, '{"ride":"T5","new":"T9"}');
  await checked;
  await expect.poll(undone, { timeout: 3000 }).toEqual({ new: 'T9' });
});

test('what got no answer is tried again on the next page, once, and only on that day', async () => {
  const begun = () => readLocal('begunpointaction');
  onTestFinished(() => {
    vi.useRealTimers();
  });
  const fail = () => asked.mockImplementation(async () => new Response('', { status: 500 }));
  fail();
  await checkPointTask('buscard/bind');
  expect(begun()).toContain('bind');
  // Without reception nobody has tried.
  asked.mockRejectedValue(new TypeError('connection lost'));
  beginVisit();
  await expect.poll(() => asked).toHaveBeenCalledTimes(2);
  fail();
  await expect
    .poll(() => {
      beginVisit();
      return begun();
    })
    .toBe('');
  expect(asked).toHaveBeenCalledTimes(3);

  await checkPointTask('buscard/bind');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3600_000 });
  beginVisit();
  expect(asked).toHaveBeenCalledTimes(4);
});

test('a page that closes does not wait for a city that is slow', async () => {
  asked.mockImplementation(() => new Promise(() => {}));
  const begin = Date.now();
  await checkLastPointTask('buscard/bind');
  expect(asked).toHaveBeenCalled();
  expect(Date.now() - begin).toBeLessThan(2000);
});

test('a novice task is announced in a dialog and forgotten when that is closed', async () => {
  answer({ DONE_STATE: 1, TASK_TYPE: 1, POINTS: 20, TITLE: '绑定公交卡' });
  const checked = checkPointTask('buscard/bind');
  await expect.element(page.getByText('恭喜您完成新手任务：绑定公交卡')).toBeVisible();
  expect(undone()).toHaveProperty('bind');
  await userEvent.click(page.getByRole('button', { name: '关闭' }));
  await checked;
  expect(undone()).toEqual({ ride: 'T5' });
});

test('a daily task that was done can be done again on the next day', async () => {
  onTestFinished(() => {
    vi.useRealTimers();
    clearUserBean();
  });
  parseUserBean({ IS_LOGIN: 1 });
  buildUndoneTaskMap([] as never);
  await checkPointTask('vcard/pay/result');
  expect(asked).not.toHaveBeenCalled();
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 3600_000 });
  answer({ DONE_STATE: 0, LIST: [{ TASK_ITEM: [{ TASK_ID: 'T5', IS_DONE: 0, TRIGGER_LIST: ['ride'] }] }] });
  await checkPointTask('vcard/pay/result');
  expect(asked.mock.calls.map(([address]) => String(address))).toEqual([
    expect.stringContaining('points/task/list'),
    expect.stringContaining('points/task/done'),
  ]);
});

test('a task stays undone when its completion fails or cannot be read', async () => {
  answer({ DONE_STATE: 1, TASK_TYPE: 1 });
  await checkPointTask('buscard/bind');
  asked.mockResolvedValue(new Response('', { status: 500 }));
  await checkPointTask('buscard/bind');
  expect(undone()).toHaveProperty('bind');
  // The user would take it for a word on what they have done themselves.
  expect(toasts).toEqual([]);
});
