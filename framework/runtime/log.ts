import { switchGlobal } from './globals';

/** The pairs of key and value that anybody may read. What is not known here is hidden. */
const HARMLESS = [
  /^RSPCD=-?\w{0,20}$/,
  // Words for the user, unless they may hold a telephone number or a record.
  /^RSPMSG=[^\d"<]{0,50}$/,
  /^(((ORDER|GROUP|APPLY|TICKET|RECORD|DONE|BOOK)_)?STATE|S?TYPE|((BUS|STATION|AVAILABLE)_)?COUNT|SKU_NUM)=-?\d{0,3}$/,
  /^PAGE_(INDEX|CAPACITY)=\d{0,4}$/,
  /^(S[KP]U_|STORE_|SUB_?ROUTE_?|SEGMENT_)ID=[\w-]{0,36}$/,
  /^(_\w+|select|backto\w+)=(true|false|\d)$/,
];

const isHarmless = (pair: string) => HARMLESS.some((known) => known.test(pair));

/**
 * What the log shows of a text from outside: of JSON its form and what is harmless in it, of anything else its length.
 * A text that is itself the value of a known key stands as it is when it is harmless.
 */
export function harmless(outside: unknown, key = ''): string {
  const text = String(outside);
  if (isHarmless(`${key}=${text}`)) return text;
  try {
    return JSON.stringify(JSON.parse(text), (name, value) =>
      typeof value === 'object' || isHarmless(`${name}=${value}`) ? value : '***',
    );
  } catch {
    return `***(${text.length})`;
  }
}

/** What the log shows of an address: its path, and of what is handed over only the harmless pairs. */
export function harmlessAddress(address: string): string {
  const [path, ...pairs] = address.split(/[?&#]/);
  const shown = pairs.filter(isHarmless).join('&');
  return path!.replace(/[^\w:/.-].*/s, '') + (shown && `?${shown}`);
}

export const isLogDebug = (): boolean => switchGlobal('logdebug');

/**
 * Writes a line to the console, whatever the logging switch says. The line is our own words: what comes from outside
 * goes through one of the two above first.
 */
export function consoleWrite(text: string, asError = false): void {
  console[asError ? 'error' : 'log'](text);
}

/** Writes a line of the framework's own log, when logging is on. */
export function logMessage(source: string, message: string): void {
  if (isLogDebug()) consoleWrite(`日志打印来源=>${source}@@@@@日志内容=>${message}`);
}
