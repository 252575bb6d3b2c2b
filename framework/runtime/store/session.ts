import { isNothing } from '../isNothing';
import { logMessage } from '../log';
import { deviceReady } from '../phone/deviceReady';
import { tellShell } from '../phone/shell';
import { withValues } from '../withValues';
import { readLocal, readLocalObject, writeLocal } from './localStore';
import { writeSessionCookie } from './sessionCookie';

/** The store's entries for the session id and for the user record, which every page reads. */
export const SESSION_KEY = 'VENMARSESSION';
export const USER_KEY = 'VENMARUSERBEAN';

/** The session of the logged-in user. */
export const appSession = {
  /** Empty when nobody is logged in. */
  id: '',
};

const LOGGED_OUT = {
  /** "1" when logged in; "0" after a WeChat login that still lacks a phone. */
  IS_LOGIN: '',
  NICK_NAME: '',
  SEX: '',
  ADDR: '',
  ICON: '',
  BIRTHDAY: '',
  PHONE: '',
  INIT: '0',
  AUTH_LOGIN: '-1',
  USER_ID: '',
  VIP_LEVEL: '',
  REFERAL_CODE: '',
  /** "1" when the user has a login password. */
  ISSET_PASSWD: '-1',
};

type UserBean = typeof LOGGED_OUT;
type UserField = keyof UserBean;

/** The logged-in user. Every field is a text, also those that hold numbers. */
export const userBean: UserBean = { ...LOGGED_OUT };

const FIELDS = Object.keys(LOGGED_OUT) as UserField[];

const whole = (value: number) => String(Math.trunc(value));

/** How a number that the server sends reads as a field's text. */
const NUMBER_TEXT: Partial<Record<UserField, (value: number) => string>> = {
  IS_LOGIN: (value) => (value === 1 ? '1' : ''),
  SEX: (value) => (value === 2 ? '2' : '1'),
  VIP_LEVEL: whole,
  ISSET_PASSWD: whole,
};

function fieldText(field: UserField, value: unknown): string {
  if (isNothing(value)) return LOGGED_OUT[field];
  const numberText = typeof value === 'number' && NUMBER_TEXT[field];
  return numberText ? numberText(value) : String(value);
}

export const isLoggedIn = (): boolean => userBean.IS_LOGIN === '1';

// What stands in the store is personal: the log shows only whether there is something.
const logLoaded = (source: string, stored: unknown) => logMessage(source, `FLUSH=>${stored ? '***' : ''}`);

/** The cookie goes with the session, whoever ends that. */
function endCookie(): void {
  if (!appSession.id) writeSessionCookie('');
}

export function loadSession(): void {
  const stored = readLocal(SESSION_KEY);
  appSession.id = isNothing(stored) ? '' : stored;
  endCookie();
  logLoaded('APPSession', appSession.id);
}

export function loadUserBean(): void {
  const stored = readLocalObject(USER_KEY);
  logLoaded('UserBean', stored);
  if (stored) parseUserBean(stored);
  else withValues(userBean, LOGGED_OUT);
}

/** Who is logged in, also before the page has started. */
export const storedUserId = (): string => fieldText('USER_ID', readLocalObject(USER_KEY)?.USER_ID);

/** Reads what other pages have stored. Every page does so when it starts, comes back or is shown again. */
export function loadSessionAndUser(): void {
  loadSession();
  loadUserBean();
}

/** Copies the fields that the record has; a "SESSION_ID" goes to the session. */
export function parseUserBean(record: Readonly<Record<string, unknown>>): void {
  for (const field of FIELDS) {
    if (field in record) userBean[field] = fieldText(field, record[field]);
  }
  if ('SESSION_ID' in record) appSession.id = isNothing(record.SESSION_ID) ? '' : String(record.SESSION_ID);
}

/** Stores session and user for all pages, and in the shell for its native ones. */
export function saveUserBean(): void {
  writeLocal(USER_KEY, JSON.stringify(userBean));
  writeLocal(SESSION_KEY, appSession.id);
  endCookie();
  mirrorToShell();
}

export function clearUserBean(): void {
  appSession.id = '';
  withValues(userBean, LOGGED_OUT);
}

/** Tells the shell's native pages who is logged in. A shell that comes late gets what is true by then. */
export async function mirrorToShell(): Promise<void> {
  await deviceReady;
  tellShell('x_system', 'setCache', USER_KEY, JSON.stringify(userBean));
  tellShell('x_system', 'setCache', SESSION_KEY, appSession.id);
}
