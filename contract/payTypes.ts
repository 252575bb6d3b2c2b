/** How an order can be paid, by the names that requests and records carry as "PAYMENT". */
export type KQPayType =
  | 'ALIPAY'
  | 'WXPAY'
  /** WeChat, paid from a page in WeChat itself. */
  | 'WXJSPAY'
  /** Beans. */
  | 'POINTS'
  | 'STAFFCARD';

/** What prices are counted in. */
export const PayMode = {
  beans: 1,
  yuan: 2,
} as const;
export type PayMode = (typeof PayMode)[keyof typeof PayMode];
