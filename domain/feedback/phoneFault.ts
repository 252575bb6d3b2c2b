/** For a number that the user may leave out. */
export const phoneFault = (phone: string): string | undefined =>
  /^(1\d{10})?$/.test(phone) ? undefined : '请输入正确的手机号码';
