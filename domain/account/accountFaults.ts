// What is wrong with something typed, in the words that the user reads; empty when all is well.

export function phoneFault(typed: string): string {
  const phone = typed.trim();
  if (!phone) return '请输入手机号码';
  return /^1\d{10}$/.test(phone) ? '' : '请输入正确的手机号码';
}

export const codeFault = (typed: string): string => (typed.trim() ? '' : '请输入验证码');

export function passwordFault(typed: string): string {
  if (!typed) return '请输入密码';
  if (typed.includes(' ')) return '密码不能包含空格';
  const { length } = typed.trim();
  return length < 6 || length > 20 ? '请输入密码(6-20位)' : '';
}
