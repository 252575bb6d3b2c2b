import { ReplyCode } from '../../contract/replyCodes';
import { fire } from '../runtime/eventBus';
import { LoginEvent } from '../runtime/events';
import { toast } from '../runtime/toast';
import { type CallFailure, HTTPException } from './failures';
import { logFailedRequest } from './logRequest';

const WEAK_NETWORK = '网络好像开小差咯';
const SERVER_FAULT = '服务器开小差了,程序员哥哥正在紧急修复';

interface Report {
  code: string;
  reason: string;
  text?: string;
  login?: true;
}

const HTTP_REPORTS: Record<number, Omit<Report, 'code'>> = {
  [-1]: { reason: 'TIME_OUT', text: WEAK_NETWORK },
  401: { reason: 'AUTH FORBIDDEN', text: '网络请求失败,请重试401' },
  403: { reason: 'FORBIDDEN', text: WEAK_NETWORK, login: true },
};

const BUSINESS_REPORTS: Record<string, Omit<Report, 'code'>> = {
  [ReplyCode.sessionInvalid]: { reason: 'SESSION INVALID', login: true },
  [ReplyCode.internalFault]: { reason: '内部错误或RPC Call Failure!!!', text: SERVER_FAULT },
  [ReplyCode.callFault]: { reason: '内部错误或RPC Call Failure!!!', text: SERVER_FAULT },
};

function reportOf(failure: CallFailure): Report {
  if (failure instanceof HTTPException) {
    const known = HTTP_REPORTS[failure.status] ?? { reason: '未知错误', text: WEAK_NETWORK };
    return { code: String(failure.status), ...known };
  }
  const known = BUSINESS_REPORTS[failure.code] ?? { reason: failure.message, text: failure.message };
  return { code: failure.code, ...known };
}

/**
 * What happens when a call fails and its page has no better idea: a toast, or the login. Who is logging in already, and
 * so has no session yet, only hears what is wrong.
 */
export function reportFailure(failure: CallFailure, sessionId?: string): void {
  const { code, reason, text, login } = reportOf(failure);
  logFailedRequest(failure.path, code, reason);
  if (login && sessionId !== undefined) fire(new LoginEvent(sessionId));
  else toast(text ?? failure.message);
}
