export const MONEY_ONLY = 1;
export const WITH_GOODS = 2;

/** What users ask for: their money only, or their money for goods that they send back. */
export const refundTypes = [
  [MONEY_ONLY, '仅退款'],
  [WITH_GOODS, '退货退款'],
] as const;

export type RefundType = (typeof refundTypes)[number][0];

export const refundTypeName = (type: number): string => refundTypes[type === MONEY_ONLY ? 0 : 1][1];
