import { expect, test } from 'vitest';
import { readRefundEntry } from './RefundEntry';

test.each([
  [-2, 1, '关闭退款', ''],
  [-1, 2, '退款失败', ''],
  [0, 1, '退款成功', '￥9.90'],
  ['1', '1', '退款中', '￥9.90'],
  [1, 2, '退货退款中', '￥9.90'],
  [4, 2, '', '￥9.90'],
])('state %s of type %s reads %s %s', (STATE, REFUND_TYPE, state, fee) => {
  expect(readRefundEntry({ STATE, REFUND_TYPE, REFUND_FEE: 9.9 })).toMatchObject({ state, fee });
});

test('a record that does not say its state has no row', () => {
  expect(readRefundEntry({ REFUND_ID: '1', REFUND_TYPE: 1 })).toEqual([]);
});
