import { fire } from '../runtime/eventBus';
import { ToastEvent } from '../runtime/events';
import { consoleWrite, isRequestLogged } from '../runtime/log';
import { LoginEvent } from './events';
import { type CallFailure, HTTPException } from './failures';

const WEAK_NETWORK = '网络好像开小差咯';
const SERVER_FAULT = '服务器开小差了,程序员哥哥正在紧急修复';

interface Report {
  code: string;
  reason: string;
  toast?: string;
  login?: true;
}

const HTTP_REPORTS: Record<number, Omit<Report, 'code'>> = {
  [-1]: { reason: 'TIME_OUT', toast: WEAK_NETWORK },
  401: { reason: 'AUTH FORBIDDEN', toast: '网络请求失败,请重试401' },
  403: { reason: 'FORBIDDEN', login: true },
};

const BUSINESS_REPORTS: Record<string, Omit<Report, 'code'>> = {
  '400004': { reason: 'SESSION INVALID', login: true },
  '400011': { reason: '内部错误或RPC Call Failure!!!', toast: SERVER_FAULT },
  '400003': { reason: '内部错误或RPC Call Failure!!!', toast: SERVER_FAULT },
};

function reportOf(failure: CallFailure): Report {
  if (failure instanceof HTTPException) {
    const known = HTTP_REPORTS[failure.status] ?? { reason: '未知错误', toast: WEAK_NETWORK };
    return { code: String(failure.status), ...known };
  }
  const known = BUSINESS_REPORTS[failure.code] ?? { reason: failure.message, toast: failure.message };
  return { code: failure.code, ...known };
}

/** What happens when a call fails and its page has no better idea: a toast, or the login. */
export function reportFailure(failure: CallFailure, sessionId: string): void {
  const { code, reason, toast, login } = reportOf(failure);
  if (isRequestLogged()) {
    consoleWrite(
      `POST请求日志=>请求处理失败$$$$$请求路径=>${failure.path}$$$$$错误码=>${code}$$$$$错误描述=>${reason}`,
      true,
    );
  }
  if (toast) fire(new ToastEvent(toast));
  if (login) fire(new LoginEvent(sessionId));
}
