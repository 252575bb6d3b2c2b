/** How an order can be paid, by the names that requests and records carry as "PAYMENT". */
export type KQPayType =
  | 'ALIPAY'
  | 'WXPAY'
  /** WeChat, paid from a page in WeChat itself. */
  | 'WXJSPAY'
  /** Beans. */
  | 'POINTS'
  | 'STAFFCARD';
