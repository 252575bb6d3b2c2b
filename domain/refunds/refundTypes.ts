import { RefundType } from '../../contract/refunds';

/** What users ask for: their money only, or their money for goods that they send back. */
export const refundTypes = [
  [RefundType.moneyOnly, '仅退款'],
  [RefundType.withGoods, '退货退款'],
] as const;

export const refundTypeName = (type: number): string => refundTypes[type === RefundType.moneyOnly ? 0 : 1][1];
