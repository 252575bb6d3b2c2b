import { beforeEach, expect, test, vi } from 'vitest';
import {
  appSession,
  clearUserBean,
  loadSessionAndUser,
  parseUserBean,
  SESSION_KEY,
  saveUserBean,
  USER_KEY,
  userBean,
} from './session';
import { writeSessionCookie } from './sessionCookie';

beforeEach(() => {
  localStorage.clear();
  clearUserBean();
});

test.each([
  [{ IS_LOGIN: 1 }, 'IS_LOGIN', '1'],
  [{ IS_LOGIN: 0 }, 'IS_LOGIN', ''],
  [{ IS_LOGIN: '0' }, 'IS_LOGIN', '0'],
  [{ SEX: 0 }, 'SEX', '1'],
  [{ VIP_LEVEL: 2.7 }, 'VIP_LEVEL', '2'],
  [{ PHONE: 13800138000 }, 'PHONE', '13800138000'],
  [{ INIT: null }, 'INIT', '0'],
  [{ NICK_NAME: 'null' }, 'NICK_NAME', ''],
] as const)('reads %j', (record, field, text) => {
  parseUserBean(record);
  expect(userBean[field]).toBe(text);
});

test('stores session and user for the other pages', () => {
  parseUserBean({ NICK_NAME: '小满', SESSION_ID: 'S1' });
  saveUserBean();
  expect(localStorage.getItem(SESSION_KEY)).toBe('S1');
  expect(localStorage.getItem(USER_KEY)).toBe(
    '{"IS_LOGIN":"","NICK_NAME":"小满","SEX":"","ADDR":"","ICON":"","BIRTHDAY":"","PHONE":"","INIT":"0",' +
      '"AUTH_LOGIN":"-1","USER_ID":"","VIP_LEVEL":"","REFERAL_CODE":"","ISSET_PASSWD":"-1"}',
  );
});

test.each([
  ['a page logs out', () => saveUserBean()],
  ['a page finds the session gone', () => loadSessionAndUser()],
])('the cookie ends with the session when %s', (_, end) => {
  writeSessionCookie('S1');
  expect(document.cookie).toContain('S1');
  end();
  expect(document.cookie).not.toContain('S1');
});

test('a stored record that cannot be read counts as logged out', () => {
  parseUserBean({ PHONE: '138', SESSION_ID: 'S1' });
  localStorage.setItem(USER_KEY, '{"PHONE":');
  localStorage.setItem(SESSION_KEY, 'null');
  loadSessionAndUser();
  expect([userBean.PHONE, appSession.id]).toEqual(['', '']);
});

test('the log says that somebody is logged in, not who', () => {
  const log = vi.spyOn(console, 'log');
  window.logdebug = true;
  localStorage.setItem(SESSION_KEY, 'S1');
  localStorage.setItem(USER_KEY, '{"NICK_NAME":"小满","USER_ID":"U7"}');
  loadSessionAndUser();
  const logged = log.mock.calls.join();
  expect(logged).toContain('FLUSH=>');
  expect(logged).not.toMatch(/S1|小满|U7/);
});
