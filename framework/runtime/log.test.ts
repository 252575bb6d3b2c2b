import { expect, test } from 'vitest';
import { masked } from './log';

test.each([
  ['{"SESSION_ID":"S1A2","RSPCD":"000000"}', '{"SESSION_ID":"***","RSPCD":"000000"}'],
  ['{"PHONE":13800138000,"NAME":"12路"}', '{"PHONE":"***","NAME":"12路"}'],
  ['{"ID_CARD_NUMBER":"11010519491231002X"}', '{"ID_CARD_NUMBER":"***"}'],
  ['{"PASSWD":"a\\"b","N":1}', '{"PASSWD":"***","N":1}'],
  [
    '{"INFO":"{\\"openid\\":\\"o1\\",\\"city\\":\\"泓岭\\"}"}',
    '{"INFO":"{\\"openid\\":"***",\\"city\\":\\"泓岭\\"}"}',
  ],
  ['kqapp://open/a.html?phone=138&id=7', 'kqapp://open/a.html?phone=***&id=7'],
])('hides what is personal in %s', (text, hidden) => {
  expect(masked(text)).toBe(hidden);
});
