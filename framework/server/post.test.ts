import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { apiCall, changeCall, perTapCall, repeatableCall } from '../../contract/ApiCall';
import { listen } from '../runtime/eventBus';
import { LoginEvent, PageAjaxLoadCompleteEvent, ToastEvent } from '../runtime/events';
import { forgetUsersEntries } from '../runtime/store/handOver';
import { appSession, clearUserBean, userBean } from '../runtime/store/session';
import { visit } from '../runtime/visit';
import { Superseded } from './failures';
import { findIn } from './findIn';
import { post, postStoredFirst } from './post';
import { number } from './sent';
import { buildApiUrl, setServerManners } from './serverManners';

const UNCLEAR = '网络不稳定，暂时无法确认是否成功';
const order = changeCall<{ PAGE?: number }, { COUNT: number }>('bus-api/order/add');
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

test('a quiet call only says when a login is wanting', async () => {
  appSession.id = 'S1';
  answerWith('{"RSPCD":"400004","RSPMSG":"x"}');
  await post(lines, {}, { quiet: true });
  answerWith('', 500);
  await post(lines, {}, { quiet: true });
  expect(events).toEqual([new LoginEvent('S1')]);
});

test('a covered page only says what became of a change', async () => {
  visit.isSeen = false;
  onTestFinished(() => {
    visit.isSeen = true;
  });
  answerWith('{"RSPCD":"12","RSPMSG":"余额不足"}');
  await post(lines, {});
  expect(events).toEqual([]);
  await post(order, {});
  expect(events).toEqual(['余额不足']);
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

test('a late yes to a change counts, whatever the deployment sets for questions', async () => {
  const answers = holdAnswers();
  window.API_DELAY_TIME = 20;
  const body = post(order, {});
  await new Promise((done) => setTimeout(done, 60));
  answers[0]!(success(3));
  expect(await body).toEqual({ COUNT: 3 });
  expect(events).not.toContain(UNCLEAR);
});

const copy = '{"RSPCD":"400001","RSPMSG":"请求签名无效"}';

test('nobody hears of the copy that a browser sends when its connection dies, but of a wrong clock', async () => {
  const asked = vi
    .spyOn(window, 'fetch')
    .mockImplementation(async () => new Response(asked.mock.calls.length > 1 ? success(2) : copy));
  expect(await post(lines, {})).toEqual({ COUNT: 2 });
  answerWith(copy);
  await post(order, {});
  expect(events).toEqual([UNCLEAR]);
  await post(lines, {});
  expect(events.slice(1)).toEqual(['请求签名无效']);
  // The first question and the last went out twice, the order once.
  expect(asked).toHaveBeenCalledTimes(5);
});

test('when the connection dies only a change that can be made twice is sent again', async () => {
  const sent = vi.spyOn(window, 'fetch').mockImplementation(async () => {
    if (sent.mock.calls.length % 2) throw new TypeError('connection lost');
    return new Response(success(1));
  });
  expect(await post(repeatableCall('user/name'), {})).toEqual({ COUNT: 1 });
  expect(await post(order, {})).toBeUndefined();
  expect(sent).toHaveBeenCalledTimes(3);
});

test.each([
  ['a dead connection', '', 500],
  ['the refusal of a copy', copy, 200],
  ['a fault in the server', '{"RSPCD":"400011","RSPMSG":"x"}', 200],
  ['a yes that is none', '{"RSPCD":"000000","RSPMSG":"处理中"}', 200],
])('after %s nobody knows whether an order was taken: the page finds out', async (_name, text, status) => {
  const sent = answerWith(text, status);
  const found = { COUNT: 1 };
  expect(await post(order, {}, { findOut: async () => found })).toBe(found);
  expect(events).toEqual([]);
  expect(await post(order, {}, { findOut: async () => false })).toBeUndefined();
  expect(events).toHaveLength(1);
  expect(await post(order, {})).toBeUndefined();
  expect(events[1]).toBe(UNCLEAR);
  expect(sent).toHaveBeenCalledTimes(3);
});

describe('after a lost answer', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.advanceTimersByTime(60_000);
  });
  afterEach(() => {
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });

  /** Runs a call to its end, however long it waits. */
  async function end<Result>(call: Promise<Result>): Promise<Result> {
    let isOver = false;
    call.then(() => {
      isOver = true;
    });
    while (!isOver) {
      await vi.advanceTimersByTimeAsync(500);
      // Answers are read in real time.
      await new Response('').text();
    }
    return call;
  }

  /** How long questions wait that nobody answers. */
  async function waitInVain(count = 1): Promise<number> {
    holdAnswers();
    const begin = Date.now();
    const waits = Array.from({ length: count }, async () => {
      await post(lines, {});
      return Date.now() - begin;
    });
    return Math.max(...(await end(Promise.all(waits))));
  }

  test('what nobody knows of is looked for from its first try on, also after a refusal', async () => {
    const findOut = vi.fn(async (_deed: object, _sentAt: number) => undefined);
    for (const answer of ['', '{"RSPCD":"12","RSPMSG":"已参加"}', '']) {
      answerWith(answer);
      await end(post(order, {}, { findOut, isHarmless: true }));
    }
    expect(new Set(findOut.mock.calls.map(([, sentAt]) => sentAt)).size).toBe(1);
  });

  test('the next question waits longer, on all pages, until an answer comes quickly', async () => {
    expect(await waitInVain(3)).toBe(3000);
    expect(await waitInVain()).toBe(10_000);
    const answers = holdAnswers();
    const slow = post(lines, {});
    await vi.advanceTimersByTimeAsync(1500);
    answers[0]!(success(1));
    await slow;
    expect(await waitInVain()).toBe(10_000);
    answerWith(success(1));
    await post(lines, {});
    expect(await waitInVain()).toBe(3000);
  });

  test.each([
    ['a change', order, {}],
    ['a page that always waits longer', lines, { timeoutMs: 10_000 }],
  ])('what other questions would not have waited for is a lesson, too: %s', async (_, call, options) => {
    const answers = holdAnswers();
    const patient = post(call, {}, options);
    await vi.advanceTimersByTimeAsync(4000);
    answers[0]!(success(1));
    await patient;
    expect(await waitInVain()).toBe(10_000);
  });

  test('who fails quickly, or is no longer wanted, has not waited in vain', async () => {
    answerWith('', 500);
    await post(lines, {});
    vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('connection lost'));
    await post(lines, {});
    holdAnswers();
    const older = expect(post(lines, {})).rejects.toThrow(Superseded);
    await vi.advanceTimersByTimeAsync(2500);
    post(lines, {}, { cancelPrevious: true }).catch(() => {});
    await older;
    post(lines, {}, { cancelPrevious: true }).catch(() => {});
    expect(await waitInVain()).toBe(3000);
  });

  test('a further tap only finds out, as long as nobody knows', async () => {
    const sent = answerWith('', 500);
    const whenUnclear = vi.fn();
    const findOut = async (): Promise<false | undefined> => undefined;
    await end(post(order, {}, { findOut, whenUnclear }));
    await end(post(order, {}, { findOut, whenUnclear }));
    expect(sent).toHaveBeenCalledTimes(1);
    expect(whenUnclear).toHaveBeenCalledTimes(2);
    answerWith(success(4));
    expect(await end(post(order, {}, { findOut: async () => false }))).toEqual({ COUNT: 4 });
  });

  test.each([
    ['a clock that was put back', { deed: {}, settlesIn: 5000, time: 3600_000 }, 5000],
    ['a note of the store that holds rubbish', { deed: {}, settlesIn: 1e12 }, 20_000],
    ['a note that says nothing of what was sent', { settlesIn: 5000 }, 0],
  ])('%s keeps nobody waiting', async (_, note, ms) => {
    const noted = { ...note, time: Date.now() + ('time' in note ? note.time : 0) };
    localStorage.setItem('note.unclear', JSON.stringify({ [`${order.path} `]: noted }));
    answerWith(success(1));
    const begin = Date.now();
    expect(await end(post(order, {}, { findOut: async () => false }))).toEqual({ COUNT: 1 });
    expect(Math.abs(Date.now() - begin - ms)).toBeLessThan(1000);
  });

  test('what may be there twice goes out without a word of the city, and its refusal is told', async () => {
    answerWith('', 500);
    const options = { findOut: async () => undefined, isHarmless: true };
    await end(post(order, {}, options));
    answerWith('{"RSPCD":"12","RSPMSG":"已售完"}');
    await post(order, {}, options);
    expect(events).toEqual(['网络好像开小差咯', '已售完']);
  });

  test('what costs at once is looked for also after something harmless that nobody knows of', async () => {
    const sent = answerWith('', 500);
    const findOut = async (): Promise<false | undefined> => undefined;
    await end(post(order, {}, { findOut, deed: { PAGE: 1 }, isHarmless: true }));
    for (const _ of '12') await end(post(order, {}, { findOut, deed: { PAGE: 2 } }));
    expect(sent).toHaveBeenCalledTimes(2);
  });

  test('what was wanted before may be why the city refuses what is wanted now', async () => {
    answerWith('', 500);
    const older = { COUNT: 1 };
    let found: typeof older | undefined;
    const whenOther = vi.fn();
    const findOut = async (deed: object) => ('PAGE' in deed ? found : false);
    await end(post(order, {}, { findOut, deed: { PAGE: 1 }, isHarmless: true }));
    vi.spyOn(window, 'fetch').mockImplementation(async () => {
      found = older;
      return new Response('{"RSPCD":"12","RSPMSG":"每人限购1件"}');
    });
    await end(post(order, {}, { findOut, deed: {}, isHarmless: true, whenOther }));
    expect(whenOther.mock.calls).toEqual([[older]]);
    expect(events).toContain('每人限购1件');
  });

  test('two changes at once do not wait for each other', async () => {
    const answers = holdAnswers();
    const findOut = async (): Promise<false> => false;
    const both = Promise.all([1, 2].map((PAGE) => post(order, { PAGE }, { findOut })));
    expect(answers).toHaveLength(2);
    for (const answer of answers) answer(success(1));
    expect(await both).toHaveLength(2);
  });

  test('an order that the city takes after the page has looked is found before it goes out again', async () => {
    const sent = answerWith('', 500);
    let taken: { COUNT: number } | false = false;
    const findOut = async () => taken;
    await post(order, {}, { findOut });
    expect(events).toEqual(['网络好像开小差咯']);
    // The session has ended too, and the user has logged in anew.
    forgetUsersEntries();
    setTimeout(() => {
      taken = { COUNT: 1 };
    }, 2000);
    expect(await end(post(order, {}, { findOut }))).toEqual({ COUNT: 1 });
    expect(sent).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['{"COUNT":0}', false],
    ['{"COUNT":1}', { COUNT: 1 }],
    ['null', undefined],
  ])('of an answer that holds %s the page reads %j', async (body, found) => {
    answerWith(`{"RSPCD":"000000","RSPMSG":"succeed","BODY":${body}}`);
    expect(await findIn(lines, {}, ({ COUNT }) => COUNT !== 0 && { COUNT: 1 })).toEqual(found);
  });

  test('a refusal may say that it was done before', async () => {
    answerWith('', 500);
    await post(order, {}, { findOut: async () => false });
    answerWith('{"RSPCD":"12","RSPMSG":"每人限购1件"}');
    const looks = [false, false, { COUNT: 1 }] as const;
    let look = 0;
    expect(await end(post(order, {}, { findOut: async () => looks[look++] }))).toEqual({ COUNT: 1 });
  });

  test.each([
    ['the next day', () => vi.advanceTimersByTime(24 * 3600_000)],
    ['for somebody else', () => Object.assign(userBean, { USER_ID: '2' })],
  ])('%s the page orders without a look', async (_, change) => {
    onTestFinished(clearUserBean);
    answerWith('', 500);
    await post(order, {}, { findOut: async () => false });
    change();
    answerWith(success(1));
    const findOut = vi.fn();
    await post(order, {}, { findOut });
    expect(findOut).not.toHaveBeenCalled();
  });
});

test('a code by SMS that may not have gone out is simply asked for again, by the user', async () => {
  const sent = vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('connection lost'));
  expect(await post(perTapCall('user/smscode/get'), {})).toBeUndefined();
  expect(events).toEqual(['网络好像开小差咯']);
  expect(sent).toHaveBeenCalledTimes(1);
});

test('a refusal is a clear no', async () => {
  answerWith('{"RSPCD":"MEL100005","RSPMSG":"余额不足"}');
  const findOut = vi.fn();
  expect(await post(order, {}, { findOut })).toBeUndefined();
  expect(events).toEqual(['余额不足']);
  expect(findOut).not.toHaveBeenCalled();
});

test('a mistake of the page is no failed call', async () => {
  answerWith('{"RSPCD":"12","RSPMSG":"余额不足"}');
  const onFailure = () => {
    throw new TypeError('sent.LIST is undefined');
  };
  await expect(post(lines, {}, { onFailure })).rejects.toThrow('sent.LIST');
  expect(events).toEqual([]);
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

test('servers of tickets are told also that nobody is logged in', async () => {
  setServerManners({ namesNoSession: true });
  onTestFinished(() => setServerManners({ namesNoSession: false }));
  const asked = answerWith(success(1));
  await post(lines, {});
  expect(asked.mock.calls[0]![1]!.headers).toMatchObject({ 'X-SESSIONID': '', Cookie: 'JSESSIONID=' });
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
  await expect.poll(() => events).toEqual([new PageAjaxLoadCompleteEvent()]);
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
