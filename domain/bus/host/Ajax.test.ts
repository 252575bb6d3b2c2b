import { beforeEach, expect, test, vi } from 'vitest';
import { apiCall } from '../../../contract/ApiCall';
import { listen } from '../../../framework/runtime/eventBus';
import { ToastEvent } from '../../../framework/runtime/events';
import { appSession } from '../../../framework/runtime/session';
import { LoginEvent } from '../../../framework/server/events';
import { Ajax } from './Ajax';

const search = apiCall<{ IMPORT: string }, { COUNT: number }>('/bus/import');
const TEXTS =
  '<strings><entry key="400004">请登录</entry><entry key="7">甲</entry><entry key="7">乙</entry></strings>';

let toasts: string[] = [];
let logins = 0;
listen(ToastEvent, ({ text }) => toasts.push(text));
listen(LoginEvent, () => logins++);

/** The city answers this; the error texts are where they always are. */
const answer = (text: string, status = 200) =>
  vi
    .spyOn(window, 'fetch')
    .mockImplementation(async (address) =>
      address === '/texts.xml' ? new Response(TEXTS) : new Response(text, { status }),
    );

beforeEach(() => {
  Object.assign(window, { api: '/city-api', token: 'morqel', citycode: '330799', error_txt: '/texts.xml' });
  appSession.id = '';
  toasts = [];
  logins = 0;
});

test('a call goes to the city that the page belongs to', async () => {
  const fetching = answer('{"RSPCD":"000000"}');
  expect(await Ajax(search, { IMPORT: '1' })).toMatchObject({ ok: true, body: {} });
  expect(fetching.mock.calls[0]![0]).toBe('/city-api/bus/import?token=morqel&citycode=330799');
});

test.each([
  ['400004', ['请登录']],
  ['7', ['甲', '乙']],
  ['9', ['程序员哥哥正在紧急修复中...(9)']],
])('a refusal with the code %s reaches page and user', async (code, texts) => {
  answer(`{"RSPCD":"${code}","BODY":null}`);
  expect(await Ajax(search, { IMPORT: '1' })).toMatchObject({ ok: false, code, body: {} });
  await vi.waitFor(() => expect(toasts).toEqual(texts));
  expect(logins).toBe(0);
});

test.each([
  ['500', 500, ['程序员哥哥正在紧急修复中...(500)'], 0],
  ['403', 403, [], 1],
  ['markup', 200, ['程序员哥哥正在紧急修复中...(200)'], 0],
])('an answer that is none: %s', async (text, status, said, asked) => {
  answer(text, status);
  expect(await Ajax(search, { IMPORT: '1' })).toBeUndefined();
  expect([toasts, logins]).toEqual([said, asked]);
});

test('the answer to an older question never comes', async () => {
  const answers: (() => void)[] = [];
  vi.spyOn(window, 'fetch').mockImplementation(
    (_address, init) =>
      new Promise((resolve, reject) => {
        answers.push(() => resolve(new Response('{"RSPCD":"000000"}')));
        init!.signal!.addEventListener('abort', () => reject(new DOMException('', 'AbortError')));
      }),
  );
  const got: string[] = [];
  const ask = (text: string) =>
    Ajax(search, { IMPORT: text }, { question: 'search' }).then(() => got.push(text));
  ask('old');
  const newer = ask('new');
  for (const reply of answers.reverse()) reply();
  await newer;
  expect(got).toEqual(['new']);
  expect(toasts).toEqual([]);
});
