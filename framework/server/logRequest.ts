import { isDevMode } from '../runtime/development';
import { consoleWrite, harmless, harmlessAddress, isLogDebug } from '../runtime/log';

// A developer has the browser's own list of requests.
const isWanted = () => isLogDebug() && !isDevMode;

/** Notes what is sent to the server and what it answers, when logging is on. */
export function logRequest(state: string, address: string, message: string): void {
  if (!isWanted()) return;
  consoleWrite(
    `POST请求日志=>${state}#####请求路径=>${harmlessAddress(address)}#####报文=>${harmless(message)}`,
  );
}

/** Notes why a request has failed, when logging is on. */
export function logFailedRequest(address: string, code: string, reason: string): void {
  if (!isWanted()) return;
  const why = `$$$$$错误码=>${harmless(code, 'RSPCD')}$$$$$错误描述=>${harmless(reason, 'RSPMSG')}`;
  consoleWrite(`POST请求日志=>请求处理失败$$$$$请求路径=>${harmlessAddress(address)}${why}`, true);
}
