const DECIMAL = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** Says what is wrong with a typed amount in yuan. What can be asked back at most is in fen. */
export function refundAmountFault(typed: string, mostFen: number): string | undefined {
  if (!DECIMAL.test(typed)) return '退款金额只能是数字哦~';
  const amount = Number(typed);
  if (amount > mostFen / 100) return '退款金额不得超过实付款';
  return amount < 0.01 ? '退款金额不得小于0.01' : undefined;
}
