import { ReplyCode } from '../../contract/replyCodes';
import { isDevMode } from '../runtime/development';
import { consoleWrite, harmless, harmlessAddress, isLogDebug } from '../runtime/log';
import { type CallFailure, HTTPException } from './failures';

// A developer has the browser's own list of requests.
const isWanted = () => isLogDebug() && !isDevMode;

/** Notes what is sent to the server and what it answers, when logging is on. */
export function logRequest(state: string, address: string, message: string): void {
  if (!isWanted()) return;
  consoleWrite(
    `POST请求日志=>${state}#####请求路径=>${harmlessAddress(address)}#####报文=>${harmless(message)}`,
  );
}

const SERVER_FAULT = '内部错误或RPC Call Failure!!!';

const REASONS: Record<string, string> = {
  [-1]: 'TIME_OUT',
  401: 'AUTH FORBIDDEN',
  403: 'FORBIDDEN',
  [ReplyCode.sessionInvalid]: 'SESSION INVALID',
  [ReplyCode.internalFault]: SERVER_FAULT,
  [ReplyCode.callFault]: SERVER_FAULT,
};

/** Notes why a call has failed, when logging is on. */
export function logFailure(failure: CallFailure): void {
  if (!isWanted()) return;
  const [code, otherwise] =
    failure instanceof HTTPException ? [String(failure.status), '未知错误'] : [failure.code, failure.message];
  const reason = REASONS[code] ?? otherwise;
  const why = `$$$$$错误码=>${harmless(code, 'RSPCD')}$$$$$错误描述=>${harmless(reason, 'RSPMSG')}`;
  consoleWrite(`POST请求日志=>请求处理失败$$$$$请求路径=>${harmlessAddress(failure.path)}${why}`, true);
}
