import { beforeEach, expect, test, vi } from 'vitest';
import { fire, listen } from '../runtime/eventBus';
import { LoginEvent, ModuleBackEvent, PageNoticeEvent, ToastEvent } from '../runtime/events';
import { textHandOver } from '../runtime/store/handOver';
import { appSession, SESSION_KEY, saveUserBean, USER_KEY, userBean } from '../runtime/store/session';
import { withValues } from '../runtime/withValues';
import { shellAddresses } from '../testing/shellAddresses';
import { startPage } from './startPage';

const addresses = shellAddresses();
const happened: unknown[] = [];
listen(PageNoticeEvent, ({ notice }) => happened.push(notice));
listen(ToastEvent, ({ text }) => happened.push(text));

const tell = (event: string) => document.dispatchEvent(new Event(event));
const logIn = (session: string) => {
  localStorage.setItem(SESSION_KEY, session);
  localStorage.setItem(USER_KEY, '{"IS_LOGIN":"1","NICK_NAME":"小满"}');
};

const view = document.createElement('main');
const driver = {
  onPageStart: vi.fn(() => happened.push(`start ${appSession.id} ${userBean.NICK_NAME} ${view.isConnected}`)),
  onBackParams: vi.fn((params: object) => happened.push(params)),
  onPageResume: vi.fn(() => happened.push(`resume ${appSession.id}`)),
};

const setCache = vi.fn();
Object.assign(window, { x_system: { setCache } });

localStorage.clear();
logIn('S1');
vi.useFakeTimers();
const started = startPage({ view, driver });
await vi.advanceTimersByTimeAsync(100);
await started;
const atStart = [...happened];
saveUserBean();
// This shell is ready when everybody else has given it up.
await vi.advanceTimersByTimeAsync(5000);
vi.useRealTimers();
tell('deviceready');
await Promise.resolve();

beforeEach(() => {
  happened.length = 0;
  addresses.length = 0;
  logIn('S1');
  tell('resume');
  happened.length = 0;
});

test('starts the driver with the view on the screen and the user loaded', () => {
  expect(atStart).toEqual(['start S1 小满 true']);
});

test('a shell that is late still learns who is logged in', () => {
  const stored = setCache.mock.calls.map(([, , key, value]) => [key, value]);
  expect(stored.slice(0, 2)).toEqual([
    [USER_KEY, expect.stringContaining('小满')],
    [SESSION_KEY, 'S1'],
  ]);
});

test('a login made above is known when the page comes back', () => {
  logIn('S2');
  tell('pause');
  tell('resume');
  expect(happened).toEqual(['resume S2', 'ONRESUME']);
});

const broken = ['啊哦,页面出错了~'];

test.each([
  ['{"addrid":"12"}', [{ addrid: '12' }, 'ONBACK']],
  ['{}', [{}, 'ONBACK']],
  ['', broken],
  ['[1]', broken],
  ['null', broken],
])('takes back %s', (params, expected) => {
  tell('pause');
  window.onBack!(params);
  expect(happened).toEqual(expected);
});

test.each([
  ['before', ['back', 'resume'], [{ addrid: '12' }, 'ONBACK', 'resume S1', 'ONRESUME']],
  ['after', ['resume', 'back'], ['resume S1', 'ONRESUME', { addrid: '12' }, 'ONBACK', 'resume S1']],
])('what a page above hands back %s "resume" is there when the driver resumes', (_, events, expected) => {
  tell('pause');
  for (const event of events) {
    if (event === 'back') window.onBack!('{"addrid":"12"}');
    else tell(event);
  }
  expect(happened).toEqual(expected);
});

test('a page that takes nothing back says so too when it gets something broken', () => {
  const { onBackParams } = driver;
  withValues(driver, { onBackParams: undefined });
  window.onBack!('{');
  expect(happened).toEqual(broken);
  happened.length = 0;
  window.onBack!('{}');
  expect(happened).toEqual(['ONBACK']);
  withValues(driver, { onBackParams });
});

test('a refused session sends the user to the login once and forgets what is personal', () => {
  const application = textHandOver('application', 'user');
  application.leave('A1');
  fire(new LoginEvent('S1'));
  fire(new LoginEvent('S1'));
  fire(new LoginEvent(''));
  expect(addresses).toEqual(['kqapp://pop/city-app/login.html?backtoroot=1']);
  expect(localStorage.getItem(SESSION_KEY)).toBe('');
  expect(application.read()).toBeUndefined();
});

test('the login page opens no other one', () => {
  const { pathname } = location;
  history.replaceState(null, '', '/city-app/login.html');
  fire(new LoginEvent('S1'));
  history.replaceState(null, '', pathname);
  expect(addresses).toEqual([]);
});

test('a late refusal of the former session leaves the new one alone', () => {
  logIn('S2');
  fire(new LoginEvent('S1'));
  expect(addresses).toEqual([]);
  expect([localStorage.getItem(SESSION_KEY), appSession.id]).toEqual(['S2', 'S2']);
});

test('who was logged out elsewhere gets to the login at the first refusal', () => {
  localStorage.setItem(SESSION_KEY, '');
  fire(new LoginEvent('S1'));
  expect(addresses).toHaveLength(1);
});

test('who closes the login page without logging in can stay, until they tap something', () => {
  fire(new LoginEvent('S1'));
  tell('resume');
  fire(new LoginEvent(''));
  expect(addresses).toHaveLength(1);
  dispatchEvent(new Event('pointerdown'));
  fire(new LoginEvent(''));
  expect(addresses).toHaveLength(2);
});

test('a WeChat login that still lacks a phone counts as none', () => {
  localStorage.setItem(USER_KEY, '{"IS_LOGIN":"0"}');
  tell('resume');
  fire(new LoginEvent('S1'));
  expect(addresses).toEqual([]);
});

test('two quick taps go back once', () => {
  fire(new ModuleBackEvent());
  fire(new ModuleBackEvent());
  expect(addresses).toEqual(['kqapp://goback']);
});
