import type { ApiCall } from '../../contract/ApiCall';
import { toast } from '../../framework/runtime/toast';
import { type CallOptions, post } from '../../framework/server/post';

export const toastCodeSent = () => toast('验证码发送成功');

/** Has a code sent to the phone. Gives whether it is on its way; the user knows either way. */
export async function requestSmsCode(
  call: ApiCall<{ PHONE: string }, unknown>,
  phone: string,
  options?: CallOptions,
): Promise<boolean> {
  if (!(await post(call, { PHONE: phone }, options))) return false;
  toastCodeSent();
  return true;
}
