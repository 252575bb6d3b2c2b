import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import './sign.min';

const NONCE = '3f2b8c1e-7a4d-4e6f-9b0a-1c2d3e4f5a6b';

beforeEach(() => {
  vi.useFakeTimers({ now: 1710504000_000 });
  const bytes = NONCE.replaceAll('-', '')
    .match(/../g)!
    .map((byte) => Number.parseInt(byte, 16));
  vi.spyOn(crypto, 'getRandomValues').mockImplementation((array) => {
    (array as Uint8Array).set(bytes);
    return array;
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['', '{}', '20937B7AF880CE10F082545EF338AC66'],
  [
    'null',
    '{"USERNAME":"13800138000","PASSWD":"e99a18c428cb38d5f260853678922e03"}',
    '169D138FBDA738855128400A1CB58E9E',
  ],
  [
    'S1A2B3',
    `{"PHONE":"13800138000","NOTE":"公交 (1)*!'~","ITEMS":[{"ID":7,"N":null}],"EMPTY":"","NONE":null,"FLAG":true,"PRICE":2.5}`,
    'BC0CD7BB41BD6C97BD943C4E0B4B6316',
  ],
])('signs for the session "%s" the body %s', (sessionId, body, signature) => {
  const signing = { OAUTH_METHOD: 'MD5', OAUTH_TIMESTAMP: 1710504000, OAUTH_NONCE: NONCE, SIGN: signature };
  expect(window.sign!(body, 'morqel', sessionId)).toBe(JSON.stringify({ ...JSON.parse(body), ...signing }));
});

test('a platform signs with its own secret and says who it is', () => {
  const { SIGN, ...sent } = JSON.parse(window.sign!('{"A":1}', 'morqel', '', 'secret'));
  expect(sent).toMatchObject({ A: 1, OAUTH_APPID: 'morqel' });
  const signed = `A=1&OAUTH_APPID=morqel&OAUTH_METHOD=MD5&OAUTH_NONCE=${NONCE}&OAUTH_TIMESTAMP=1710504000`;
  expect(SIGN).toBe(window.md5!(`${signed}secret`).toUpperCase());
  expect(JSON.parse(window.sign!('{}', 'morqel'))).not.toHaveProperty('OAUTH_APPID');
});

test('digests texts of any length', () => {
  let digest = '';
  for (let length = 0; length < 130; length++) digest = window.md5!(`${digest}公${'a'.repeat(length)}`);
  expect(digest).toBe('6a06ff63e6565f11d3182849da7b158e');
});
