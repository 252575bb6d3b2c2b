/*
 * Checks signatureFault against two bodies with fixed signatures, one signed without a session and
 * one with it. The signatures depend on the deployment's salt and token, so a change of either
 * needs new SIGN values. Each refusal is recognised by a word of its message.
 */
import { expect, test } from 'vitest';
import { signatureFault } from './signatureFault';

/**
 * Mid-month, so both offsets in keysAt give the same month and one key.
 */
const TIME = 1710504000;
const signing = {
  OAUTH_METHOD: 'MD5',
  OAUTH_TIMESTAMP: TIME,
  OAUTH_NONCE: '3f2b8c1e-7a4d-4e6f-9b0a-1c2d3e4f5a6b',
};
const plain = { ...signing, SIGN: '20937B7AF880CE10F082545EF338AC66' };
const ofUser = {
  PHONE: '13800138000',
  NOTE: "公交 (1)*!'~",
  ITEMS: [{ ID: 7, N: null }],
  EMPTY: '',
  NONE: null,
  FLAG: true,
  PRICE: 2.5,
  ...signing,
  SIGN: 'BC0CD7BB41BD6C97BD943C4E0B4B6316',
};

test('takes what is signed, fresh and new', () => {
  expect(signatureFault(plain, '', new Set(), [TIME + 10])).toBeUndefined();
  expect(signatureFault(ofUser, 'S1A2B3', new Set(), [TIME - 10])).toBeUndefined();
});

// The time is checked before the signature: 600 seconds exceed the 300 allowed, and a missing time
// becomes NaN, which is never fresh.
test.each([
  ['an unsigned body', { A: 1 }, '', TIME, 'not signed'],
  ['a changed value', { ...ofUser, PRICE: 0.5 }, 'S1A2B3', TIME, 'signature'],
  ['the session of someone else', ofUser, 'S1A2B4', TIME, 'signature'],
  ['a signature without the session', plain, 'S1A2B3', TIME, 'signature'],
  ['an old request', plain, '', TIME + 600, 'time stamp'],
  ['a request without a time', { ...plain, OAUTH_TIMESTAMP: undefined }, '', TIME, 'time stamp'],
])('refuses %s', (_, body, sessionId, now, fault) => {
  expect(signatureFault(body, sessionId, new Set(), [now])).toContain(fault);
});

test('refuses the same request a second time', () => {
  const usedNonces = new Set();
  signatureFault(plain, '', usedNonces, [TIME]);
  expect(signatureFault(plain, '', usedNonces, [TIME])).toContain('nonce');
});
