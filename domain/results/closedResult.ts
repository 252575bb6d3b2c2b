import type { Result } from './Result';

/** The order had closed before the money came. */
export const closedResult = (known: Result): Result => ({
  ...known,
  state: 'failure',
  barTitle: '订单已关闭',
  title: '订单已关闭',
  amount: undefined,
  listPrice: undefined,
  adSlot: undefined,
  note: '如果已经付款，钱会原路退回',
});
