import { beforeEach, expect, test, vi } from 'vitest';
import { apiCall } from '../../contract/ApiCall';
import { listen } from '../runtime/eventBus';
import { ToastEvent } from '../runtime/events';
import { appSession } from '../runtime/session';
import { LoginEvent, PageAjaxLoadCompleteEvent } from './events';
import { Superseded } from './failures';
import { buildApiUrl, post, postStoredFirst } from './post';
import { number } from './sent';

const lines = apiCall<{ PAGE?: number }, { COUNT: number }>('bus-api/line/list');
const success = (count: number) => `{"RSPCD":"000000","RSPMSG":"succeed","BODY":{"COUNT":${count}}}`;

/** The texts of toasts, and other events. */
const events: unknown[] = [];
listen(ToastEvent, ({ text }) => events.push(text));
listen(LoginEvent, (event) => events.push(event));
listen(PageAjaxLoadCompleteEvent, (event) => events.push(event));

/** Answers requests in the order in which the test wants it. */
function holdAnswers(): ((text: string, status?: number) => void)[] {
  const answers: ((text: string, status?: number) => void)[] = [];
  vi.spyOn(window, 'fetch').mockImplementation(
    (_address, init) =>
      new Promise((resolve, reject) => {
        answers.push((text, status) => resolve(new Response(text, { status })));
        init!.signal!.addEventListener('abort', () => reject(new DOMException('', 'AbortError')));
      }),
  );
  return answers;
}

const answerWith = (text: string, status = 200) =>
  vi.spyOn(window, 'fetch').mockImplementation(async () => new Response(text, { status }));

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  Object.assign(window, { api: '/city-api', token: 'morqel', API_DELAY_TIME: 0 });
  appSession.id = '';
  events.length = 0;
});

test.each([
  ['buscard-api/meal/day_book/list', '/city-api/meal/day_book/list?token=morqel'],
  ['/login-api/wx/logout', '/city-api/wx/logout?token=morqel'],
  ['points/task/done', '/city-api/points/task/done?token=morqel'],
  ['/trier/luck/list', '/city-api/trier/luck/list?token=morqel'],
])('posts %s to %s', (path, address) => {
  expect(buildApiUrl(path)).toBe(address);
});

test.each([
  ['a time-out or dead line', '', 500, '网络好像开小差咯'],
  ['markup in place of JSON', '<html>', 200, '网络好像开小差咯'],
  ['a refusal', '{"RSPCD":"12","RSPMSG":"余额不足"}', 200, '余额不足'],
  ['a success that is none', '{"RSPCD":"000000","RSPMSG":"处理中"}', 200, '处理中'],
  ['a dead session', '{"RSPCD":"400004","RSPMSG":"x"}', 200, new LoginEvent('S1')],
  ['a forbidden call', '', 403, new LoginEvent('S1')],
])('reports %s', async (_name, text, status, event) => {
  appSession.id = 'S1';
  answerWith(text, status);
  expect(await post(lines, {})).toBeUndefined();
  expect(events).toEqual([event]);
});

test('a page may deal with a failure itself', async () => {
  answerWith('', 500);
  expect(await post(lines, {}, { onFailure: () => true })).toBeUndefined();
  expect(events).toEqual([]);
});

test('reports a time-out, also one that the deployment sets', async () => {
  holdAnswers();
  window.API_DELAY_TIME = 20;
  expect(await post(lines, {}, { timeoutMs: 60_000 })).toBeUndefined();
  expect(events).toEqual(['网络好像开小差咯']);
});

test('what must not be given up early outlasts the time that the deployment sets', async () => {
  const answers = holdAnswers();
  window.API_DELAY_TIME = 20;
  const body = post(lines, {}, { atLeastMs: 5000 });
  await new Promise((done) => setTimeout(done, 60));
  answers[0]!('{"RSPCD":"000000","RSPMSG":"succeed","BODY":{"COUNT":3}}', 200);
  expect(await body).toEqual({ COUNT: 3 });
});

test('a session id that cannot be sent ends the call with a report', async () => {
  appSession.id = '会话';
  expect(await post(lines, {})).toBeUndefined();
  expect(events).toEqual(['网络好像开小差咯']);
});

test('a login that is refused says why, also where the refusal would lead to the login', async () => {
  appSession.id = 'S1';
  const asked = answerWith('{"RSPCD":"400004","RSPMSG":"该账号已停用"}');
  expect(await post(lines, {}, { withoutSession: true })).toBeUndefined();
  expect(events).toEqual(['该账号已停用']);
  expect(asked.mock.calls[0]![1]!.headers).not.toHaveProperty('X-SESSIONID');
});

test('a newer call takes the place of all older ones; the calls count as done after the page has its answer', async () => {
  const answers = holdAnswers();
  const got: number[] = [];
  const ask = async (page: number, cancelPrevious: boolean) => {
    const body = await post(lines, { PAGE: page }, { cancelPrevious });
    got.push(number(body?.COUNT));
  };
  const older = [ask(1, false), ask(2, false)].map((call) => expect(call).rejects.toThrow(Superseded));
  ask(3, true);
  for (const [index, answer] of answers.entries()) answer(success(index + 1));
  await vi.waitFor(() => expect(events).toEqual([new PageAjaxLoadCompleteEvent()]));
  expect(got).toEqual([3]);
  await Promise.all(older);
});

test('shows the stored reply at once and the new one only when it differs', async () => {
  const shown: number[] = [];
  const ask = () => postStoredFirst('banner', lines, {}, (body) => shown.push(number(body.COUNT)));
  answerWith(success(1));
  await ask();
  await ask();
  answerWith(success(2));
  await ask();
  expect(shown).toEqual([1, 1, 1, 2]);
  localStorage.setItem('banner', 'rubbish');
  await ask();
  expect(shown).toEqual([1, 1, 1, 2, 2]);
});
