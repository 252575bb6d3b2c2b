import { expect, test } from 'vitest';
import { readMonth } from './ConsumeRecord';

const readTrade = (trade: object) =>
  readMonth({ MONTH: '2024-06', PAY_FEE: 48.5, TRADE_DETAIL: [trade] } as never)[0]!.trade!;

test.each([
  ['a ride', { TRADE_DETAIL_TYPE: 13, STATE: 0, PAY_FEE: '1.80' }, '乘坐公交 -1.80'],
  ['a ride whose money came back', { TRADE_DETAIL_TYPE: 13, STATE: -1, PAY_FEE: 2 }, '乘坐公交 已退款'],
  ['a refund', { TRADE_DETAIL_TYPE: 22, STATE: 0, PAY_FEE: 3 }, '线下消费退款 +3.00'],
  ['a refund under way', { TRADE_DETAIL_TYPE: 22, STATE: 1, PAY_FEE: 3 }, '线下消费退款 退款中'],
  ['a meal that was unfrozen', { TRADE_DETAIL_TYPE: 41, STATE: -1, PAY_FEE: 8 }, '员工餐金额冻结 已解冻'],
  ['a withdrawal under way', { TRADE_DETAIL_TYPE: 31, STATE: 1, PAY_FEE: 50 }, '销卡提现 '],
  ['a recharge', { TRADE_DETAIL_TYPE: 5, STATE: 0, PAY_FEE: 50 }, '公交云卡充值 +50.00'],
  ['a state that nobody knows', { TRADE_DETAIL_TYPE: 2, STATE: 7, PAY_FEE: 50 }, '公司福利 '],
])('%s', (_, trade, text) => {
  const { kind, amount, state } = readTrade(trade);
  expect(`${kind.title} ${amount}${state}`).toBe(text);
});

test('a time that cannot be read stays as it came', () => {
  expect(readTrade({ TRADE_DETAIL_TYPE: 4, TRADE_TIME: '处理中' }).time).toBe('处理中');
});

test('a month has its totals, also when no trade comes with them', () => {
  expect(readMonth({ MONTH: '2024-06', PAY_FEE: 48.5 })).toEqual([
    { month: '2024-06', monthTotals: '支出48.50元　退款0.00元' },
  ]);
});
