import { ReplyCode } from '../../contract/replyCodes';
import { textGlobal } from '../runtime/globals';
import { withValues } from '../runtime/withValues';
import type { Envelope } from './envelope';
import { type CallFailure, isLoginRefusal } from './failures';
import { normalizeApiPath } from './normalizeApiPath';
import { reportFailure } from './reportFailure';

/** How the pages of an app talk to the server. */
interface ServerManners {
  /** Goes into every address, behind the token. */
  addressSuffix: string;
  /** How long a question waits at first. */
  timeoutMs: number;
  /** The headers of a call name the session also when there is none. */
  namesNoSession: boolean;
  /** Whether the server said yes. */
  isSuccess(envelope: Envelope): boolean;
  /** Whether a refusal leads to the login. */
  wantsLogin(failure: CallFailure): boolean;
  /** Tells the user what went wrong. */
  explain(failure: CallFailure): void;
}

export const manners: ServerManners = {
  addressSuffix: '',
  timeoutMs: 3000,
  namesNoSession: false,
  isSuccess: ({ code, message }) => code === ReplyCode.success && message === 'succeed',
  wantsLogin: isLoginRefusal,
  explain: reportFailure,
};

/** For the starter of an app's pages, before their first call. */
export const setServerManners = (own: Partial<ServerManners>): void => {
  withValues(manners, own);
};

export const buildApiUrl = (path: string): string =>
  `${textGlobal('api')}${normalizeApiPath(path)}?token=${textGlobal('token')}${manners.addressSuffix}`;
