import { switchGlobal } from './globals';

/** The keys whose values are personal or secret, in capitals or not. */
const PERSONAL = [
  '(?:J|APP)?SESSION(?:_?ID)?',
  '[A-Z_]*PASSW(?:OR)?D|[A-Z_]*PWD|(?:SMS_?)?CODE',
  'PAYMENT_STR|QRCODE_CNO|bank_cardNo',
  '(?:USER_?)?ID_?(?:CARD|NO|NUMBER|CARD_?NO|CARD_?NUMBER)',
  '(?:NICK|REAL|USER|LINK|FULL)_?NAME|TRAVEL_PERSON|BIRTHDAY|[A-Z_]+_PHOTO',
  '[A-Z_]*PHONE(?:_?NO)?|MOBILE',
  'IMEI|OPEN_?ID|UNION_?ID',
  // Where the user is, lives and goes; "text" is the place that a search begins with.
  '[A-Z_]*ADDR(?:ESS)?|[A-Z_]*ADRESS(?:NAME|ID)?|ADD|POI|TEXT',
  '[A-Z_]*(?:LOCATION|LONGITUDE|LATITUDE)|[A-Z_]*LOACTION_(?:LNG|LAT)|LNG|LAT',
].join('|');

// A record as the value of such a key is not hidden as a whole, but its own keys are.
const TEXT = String.raw`"(?:[^"\\]|\\.)*"`;
const TEXT_IN_TEXT = String.raw`\\+"(?:(?!\\+").)*\\+"`;
const LIST = String.raw`\[[^\]]*\]`;
const NUMBER = String.raw`[^\s,{}[\]"\\]+`;

const IN_JSON = new RegExp(
  String.raw`(\\*"(?:${PERSONAL})\\*"\s*:\s*)(?:${TEXT}|${TEXT_IN_TEXT}|${LIST}|${NUMBER})`,
  'gis',
);
const IN_ADDRESS = new RegExp(String.raw`\b(${PERSONAL})=[^&;\s"]*`, 'gi');

/** The text with everything personal or secret in it hidden. */
export const masked = (text: string): string =>
  text.replace(IN_JSON, '$1"***"').replace(IN_ADDRESS, '$1=***');

export const isLogDebug = (): boolean => switchGlobal('logdebug');

/** Writes a line to the console, whatever the logging switch says. */
export function consoleWrite(text: string, asError = false): void {
  console[asError ? 'error' : 'log'](masked(text));
}

/** Writes a line of the framework's own log, when logging is on. */
export function logMessage(source: string, message: string): void {
  if (isLogDebug()) consoleWrite(`日志打印来源=>${source}@@@@@日志内容=>${message}`);
}
