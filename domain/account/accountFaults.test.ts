import { expect, test } from 'vitest';
import { codeFault, passwordFault, phoneFault } from './accountFaults';

test.each([
  [phoneFault, '  ', '请输入手机号码'],
  [phoneFault, ' 13800138000 ', ''],
  [phoneFault, '1380013800', '请输入正确的手机号码'],
  [phoneFault, '23800138000', '请输入正确的手机号码'],
  [phoneFault, '138001380000', '请输入正确的手机号码'],
  [codeFault, ' ', '请输入验证码'],
  [codeFault, '12', ''],
  [passwordFault, '', '请输入密码'],
  [passwordFault, ' ', '密码不能包含空格'],
  [passwordFault, ' secret', '密码不能包含空格'],
  [passwordFault, '12345', '请输入密码(6-20位)'],
  [passwordFault, '12345\t', '请输入密码(6-20位)'],
  [passwordFault, '123456\t', ''],
  [passwordFault, '我的密码很安全', ''],
  [passwordFault, '12345678901234567890', ''],
  [passwordFault, '123456789012345678901', '请输入密码(6-20位)'],
])('%o says of "%s": %s', (fault, typed, said) => {
  expect(fault(typed)).toBe(said);
});
