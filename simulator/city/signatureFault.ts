import { createHash } from 'node:crypto';
import { deployment, salt } from '../../deployment/simulatedCity';

const FRESH_SECONDS = 300;
const HOUR = 3600;

const digest = (text: string) => createHash('md5').update(text).digest('hex').toUpperCase();

/** Everything but letters, digits and "-_.~" becomes "%" and the hexadecimal byte. */
const encode = (text: string) =>
  Array.from(Buffer.from(text), (byte) => {
    const character = String.fromCharCode(byte);
    return /[\w.~-]/.test(character) ? character : `%${byte.toString(16).toUpperCase().padStart(2, '0')}`;
  }).join('');

const textOf = (value: unknown) =>
  value === null ? '' : typeof value === 'object' ? JSON.stringify(value) : String(value);

const monthOf = (seconds: number) =>
  new Intl.DateTimeFormat('en', { month: 'long', timeZone: 'UTC' }).format(seconds * 1000);

/** The keys of the months that some place on earth has at a moment: phones take their own local month. */
const keysAt = (seconds: number) =>
  new Set([-12, 14].map((hours) => digest(salt + monthOf(seconds + hours * HOUR)).slice(0, 16)));

/**
 * What is wrong with a request body's signature, time or nonce; undefined when all is well. `clocks` are the times in
 * seconds that a phone may have.
 */
export function signatureFault(
  body: Record<string, unknown>,
  sessionId: string,
  usedNonces: Set<unknown>,
  clocks: number[],
): string | undefined {
  const { SIGN, ...fields } = body;
  const time = Number(fields.OAUTH_TIMESTAMP);
  if (!SIGN) return 'the body is not signed';
  if (!clocks.some((now) => Math.abs(now - time) <= FRESH_SECONDS))
    return `the time stamp ${time} is not fresh`;

  fields.OAUTH_APPID = deployment.token;
  if (sessionId) fields.OAUTH_OPENID = sessionId;
  const text = Object.keys(fields)
    .sort()
    .map((name) => `${name}=${encode(textOf(fields[name]))}`)
    .join('&');
  if (![...keysAt(time)].some((key) => digest(text + key) === SIGN)) return 'the signature is wrong';

  if (!fields.OAUTH_NONCE || usedNonces.has(fields.OAUTH_NONCE))
    return 'the nonce is missing or was used before';
  usedNonces.add(fields.OAUTH_NONCE);
  return undefined;
}
