import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../../runtime/visit';
import { markDeviceReady } from './deviceReady';
import { askShell, askShellWhenReady, tellShell } from './shell';

type Done = (value?: unknown) => void;
const asked: string[] = [];
let answer: Done;
let refuse: Done;
/** Hears every question, and answers when a test does. */
const plugin = new Proxy(
  {},
  {
    get: (_, action: string) => (done: Done, fail: Done) => {
      asked.push(action);
      answer = done;
      refuse = fail;
    },
  },
);
Object.assign(window, { x_system: plugin, x_thirdparty: plugin, x_ui: plugin, x_scanner: plugin });

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const touch = () => document.dispatchEvent(new Event('pointerdown'));

/** What has become of a question so far. */
function follow(question: Promise<unknown>): { outcome?: string } {
  const state: { outcome?: string } = {};
  question.then(
    (value) => {
      state.outcome = `answer ${value}`;
    },
    ({ reason }) => {
      state.outcome = reason;
    },
  );
  return state;
}

beforeEach(() => {
  vi.useFakeTimers();
  beginVisit();
  asked.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
});

test('a shell that is late hears only what the page cannot go on without', async () => {
  const fact = follow(askShell('x_system', 'getDeviceInfo'));
  const channels = follow(askShellWhenReady('x_thirdparty', 'getPaymentSupportList'));
  await pass(60);
  expect([fact.outcome, channels.outcome]).toEqual(['not ready', undefined]);
  markDeviceReady();
  await pass(0);
  expect(asked).toEqual(['getPaymentSupportList']);
  answer('[]');
  await pass(0);
  expect(channels.outcome).toBe('answer []');
});

const leave = () => endVisit();
const comeBack = () => beginVisit();
const photos = (count: number) => JSON.stringify({ files: Array(count).fill({}) });

test.each<[string, () => Promise<unknown>, (number | (() => void))[], number]>([
  ['a fact', () => askShell('x_thirdparty', 'getPaymentSupportList'), [], 5],
  ['a payment that never opens', () => askShell('x_thirdparty', 'doPayment', 'ALIPAY', ''), [], 60],
  [
    'a payment in another app',
    () => askShell('x_thirdparty', 'doPayment', 'ALIPAY', ''),
    [2, leave, 600, comeBack],
    1.5,
  ],
  ['a scanner that is closed', () => askShell('x_scanner', 'scanQRCode'), [1, leave, 90, comeBack], 1.5],
  [
    'a login in WeChat, which is then asked who the user is',
    () => askShell('x_thirdparty', 'doAuthorizedLogin', 'Wechat'),
    [1, leave, 90, comeBack, 1, touch],
    9,
  ],
  [
    'a login in WeChat that the user has left, and taps something else',
    () => askShell('x_thirdparty', 'doAuthorizedLogin', 'Wechat'),
    [1, leave, 2, comeBack, 1.6, touch],
    0,
  ],
  ['a scanner that never opens', () => askShell('x_scanner', 'scanQRCode'), [touch, 9, touch, 2, touch], 0],
  ['a dialog', () => askShell('x_ui', 'showDialog', '', '', '', ''), [touch, 90, touch], 0],
  ['one photo', () => askShell('x_system', 'uploadFiles', photos(1)), [], 35],
  ['six photos', () => askShell('x_system', 'uploadFiles', photos(6)), [], 110],
  ['photos, seen again', () => askShell('x_system', 'uploadFiles', photos(6)), [1, leave, 300, comeBack], 20],
])('an answer that never comes is waited for so long: %s', async (_, ask, happens, seconds) => {
  const question = follow(ask());
  await pass(0);
  const last = happens.pop();
  for (const event of happens) {
    if (typeof event === 'number') await pass(event);
    else event();
  }
  await pass(0);
  expect(question.outcome).toBeUndefined();
  if (typeof last === 'function') last();
  if (seconds) {
    await pass(seconds - 0.1);
    expect(question.outcome).toBeUndefined();
    await pass(0.1);
  }
  await pass(0);
  expect(question.outcome).toBe('no answer');
});

test('two quick taps open one screen of the phone, and later ones another', async () => {
  const tap = async () => {
    tellShell('x_thirdparty', 'doOnekeyShare', '环湖骑行', '', '', 'http://a');
    await pass(0.5);
    return asked.length;
  };
  expect(await tap()).toBe(1);
  answer();
  expect(await tap()).toBe(1);
  leave();
  comeBack();
  expect(await tap()).toBe(2);
  refuse('not installed');
  await pass(0);
  expect(await tap()).toBe(3);
  await pass(3);
  expect(await tap()).toBe(4);
});
