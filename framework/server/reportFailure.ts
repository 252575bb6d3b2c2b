import { SERVER_FAULTS } from '../../contract/replyCodes';
import { toast } from '../runtime/toast';
import { type CallFailure, HTTPException } from './failures';

function textOf(failure: CallFailure): string {
  if (failure instanceof HTTPException) {
    return failure.status === 401 ? '网络请求失败,请重试401' : '网络好像开小差咯';
  }
  return SERVER_FAULTS.includes(failure.code) ? '服务器开小差了,程序员哥哥正在紧急修复' : failure.message;
}

/** What the user reads when a call fails and its page has no better idea. */
export const reportFailure = (failure: CallFailure): Promise<void> => toast(textOf(failure));
