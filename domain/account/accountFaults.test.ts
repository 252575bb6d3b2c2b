import { expect, test } from 'vitest';
import { codeFault, idNumberFault, nameFault, passwordFault, phoneFault } from './accountFaults';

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
  [nameFault, ' ', '请输入您的姓名'],
  [nameFault, ' 林小满 ', ''],
  [nameFault, '林', '请输入正确的姓名'],
  [nameFault, '欧阳小满满满', '请输入正确的姓名'],
  [nameFault, '林小m', '请输入正确的姓名'],
  [idNumberFault, '', '请输入您的身份证号码'],
  [idNumberFault, ' 33010219920521123X ', ''],
  [idNumberFault, '33010219920521123x', '请输入正确的身份证号码'],
  [idNumberFault, '330102199213211234', '请输入正确的身份证号码'],
  [idNumberFault, '330102199205321234', '请输入正确的身份证号码'],
  [idNumberFault, '33010219920521123', '请输入正确的身份证号码'],
  [idNumberFault, '330102920521123', ''],
  [idNumberFault, '030102920521123', '请输入正确的身份证号码'],
])('%o says of "%s": %s', (fault, typed, said) => {
  expect(fault(typed)).toBe(said);
});
