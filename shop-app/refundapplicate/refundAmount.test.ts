import { expect, test } from 'vitest';
import { refundAmountFault } from './refundAmount';

const NO_NUMBER = '退款金额只能是数字哦~';
const TOO_MUCH = '退款金额不得超过实付款';
const TOO_LITTLE = '退款金额不得小于0.01';

test.each([
  ['100', 100_00, undefined],
  ['0.01', 100_00, undefined],
  ['12.3', 12_30, undefined],
  ['100.01', 100_00, TOO_MUCH],
  ['1e3', 100_00, TOO_MUCH],
  ['0.009', 100_00, TOO_LITTLE],
  ['-5', 100_00, TOO_LITTLE],
  ['0.01', 0, TOO_MUCH],
  ['99999', Number.POSITIVE_INFINITY, undefined],
  ['', 100_00, NO_NUMBER],
  ['十元', 100_00, NO_NUMBER],
  ['0x10', 100_00, NO_NUMBER],
  ['1,5', 100_00, NO_NUMBER],
])('of %s yuan, with %d fen at most, it says %s', (typed, most, fault) => {
  expect(refundAmountFault(typed, most)).toBe(fault);
});
