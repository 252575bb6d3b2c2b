import { isDevMode } from '../runtime/development';
import { consoleWrite, isLogDebug } from '../runtime/log';

/** Notes what becomes of a request, when logging is on. A developer has the browser's own list of them. */
export function logRequest(line: string, asError = false): void {
  if (isLogDebug() && !isDevMode) consoleWrite(`POST请求日志=>${line}`, asError);
}
