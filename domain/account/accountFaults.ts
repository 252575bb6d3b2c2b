import { textWidth } from '../../framework/runtime/texts/textWidth';

// What is wrong with something typed, in the words that the user reads; empty when all is well.

export function phoneFault(typed: string): string {
  const phone = typed.trim();
  if (!phone) return '请输入手机号码';
  return /^1\d{10}$/.test(phone) ? '' : '请输入正确的手机号码';
}

/** For a number that the user may leave out. */
export const optionalPhoneFault = (typed: string): string => (typed.trim() ? phoneFault(typed) : '');

export const codeFault = (typed: string): string => (typed.trim() ? '' : '请输入验证码');

export function passwordFault(typed: string): string {
  if (!typed) return '请输入密码';
  if (typed.includes(' ')) return '密码不能包含空格';
  const { length } = typed.trim();
  return length < 6 || length > 20 ? '请输入密码(6-20位)' : '';
}

export function nameFault(typed: string): string {
  const name = typed.trim();
  if (!name) return '请输入您的姓名';
  return /^[\u4e00-\u9fa5]{2,5}$/.test(name) ? '' : '请输入正确的姓名';
}

const MONTH_AND_DAY = '(0\\d|1[0-2])([0-2]\\d|3[01])';
/** Of 15 digits, or of 17 and a last one that may be an "X". A page that takes an "x" makes it an "X" before. */
const ID_NUMBER = new RegExp(
  `^[1-9](\\d{7}${MONTH_AND_DAY}\\d{3}|\\d{5}[1-9]\\d{3}${MONTH_AND_DAY}\\d{3}[\\dX])$`,
);

export function idNumberFault(typed: string): string {
  const number = typed.trim();
  if (!number) return '请输入您的身份证号码';
  return ID_NUMBER.test(number) ? '' : '请输入正确的身份证号码';
}

export function nicknameFault(name: string): string {
  if (!name.trim()) return '请输入昵称';
  return textWidth(name) > 20 ? '昵称最多10个汉字或20个字母' : '';
}
