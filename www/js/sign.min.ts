import md5 from 'tiny-hashes/md5';
import { salt } from '../../deployment/current';

type Fields = Record<string, unknown>;

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** True for an object or an array. */
const isJson = (value: unknown): boolean => typeof value === 'object' && value !== null;

/** A random version-4 UUID. */
function generateUUID(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/(.{8})(.{4})(.{4})(.{4})(.{12})/, '$1-$2-$3-$4-$5');
}

/** The platform's secret, or the signing key of the current month: never stored, never sent. */
const generateSignKey = (): string =>
  window.secretid ||
  md5(salt + MONTHS[new Date().getMonth()]!)
    .toUpperCase()
    .slice(0, 16);

function generateSignObj(object: Fields, token: string, sessionId?: string): Fields {
  object.OAUTH_APPID = token;
  object.OAUTH_METHOD = 'MD5';
  object.OAUTH_TIMESTAMP = Math.floor(Date.now() / 1000);
  object.OAUTH_NONCE = generateUUID();
  if (sessionId && sessionId !== 'null') object.OAUTH_OPENID = sessionId;
  return object;
}

/** The address and the headers carry these two already. A platform is told by the first. */
function removeKeyFromResult(object: Fields): Fields {
  if (!window.secretid) delete object.OAUTH_APPID;
  delete object.OAUTH_OPENID;
  return object;
}

const percentEncode = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (c) => `%${c.charCodeAt(0).toString(16).toUpperCase()}`);

const valueText = (value: unknown): string =>
  value === null || value === undefined ? '' : isJson(value) ? JSON.stringify(value) : String(value);

/** Signs a request body: the same body with the method, the time, a nonce and the signature. */
function sign(body: string, token: string, sessionId?: string, secret?: string): string {
  window.secretid = secret ?? '';
  if (!window.SIGN) return body;
  const object = generateSignObj(JSON.parse(body), token, sessionId);
  const pairs = Object.keys(object)
    .sort()
    .map((name) => `${name}=${percentEncode(valueText(object[name]))}`);
  object.SIGN = md5(pairs.join('&') + generateSignKey()).toUpperCase();
  return JSON.stringify(removeKeyFromResult(object));
}

Object.assign(window, {
  SALT: salt,
  SIGN: true,
  sign,
  generateSignObj,
  generateSignKey,
  removeKeyFromResult,
  generateUUID,
  isJson,
  md5,
});
