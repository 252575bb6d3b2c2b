import { apiCall, changeCall, type ListBody, type PageParameters } from './ApiCall';
import type { Address } from './addresses';
import type { GoodsType } from './goods';
import type { KQPayType, PayMode } from './payTypes';

export const OrderState = {
  closed: -2,
  unpaid: -1,
  done: 0,
  toBeSent: 1,
  sent: 2,
  toBeCommented: 3,
} as const;
export type OrderState = (typeof OrderState)[keyof typeof OrderState];

/** What group orders have besides. */
export const GroupState = {
  paidBack: -4,
  failed: -3,
  /** Paid, and waiting for others. */
  waiting: 4,
} as const;

/** Kinds of orders. Any other is like a plain one. */
export const OrderType = {
  plain: 1,
  group: 2,
  draw: 3,
  /** Nobody is asked how the goods are. */
  withoutComments: 4,
  trial: 5,
} as const;
export type OrderType = (typeof OrderType)[keyof typeof OrderType];

/** What can be done with an order, its goods or a refund. */
export const Operation = {
  pay: 1,
  cancel: 2,
  receive: 3,
  comment: 4,
  logistics: 5,
  /** Both ask for money: before and after the goods were sent. */
  refund: 6,
  return: 7,
  /** These show what became of the money. */
  refundUnderWay: 8,
  refunded: 12,
  refundRefused: 13,
  sendBack: 9,
  withdrawRefund: 10,
  changeRefund: 11,
  showCodes: 14,
  delete: 15,
  commentOnTrial: 16,
} as const;
export type Operation = (typeof Operation)[keyof typeof Operation];

export interface OrderedSku {
  SKU_ID: string;
  SPU_ID: string;
  SKU_NAME: string;
  SKU_PIC: string;
  SKU_PROPS: string;
  SKU_PROPS_NAME: string;
  SKU_NUM: number;
  PAY_MODE: PayMode;
  POINTS: number;
  SKU_BUY_PRICE: number;
  LIST_PRICE: number;
  REFUND_ID?: string;
  /** The photos that came with it. */
  PICS?: string[];
  REFUNDABLE_FEE?: number;
  OP: Operation[];
  /** Set for goods of a daily trial. */
  DAY_SKU_ID?: string;
  /** Set for those of a draw; SKU_NUM counts the tries then. */
  LUCK_SKU_ID?: string;
  ISSUE?: string;
}

/** The goods of a draw. */
export interface DrawnSku extends OrderedSku {
  LUCK_SKU_ID: string;
  ISSUE: string;
  /** Absent before the draw. */
  HAS_WON?: number;
  WIN_NO?: string;
  PAY_PRICE: Record<PayMode, number>;
}

export interface Order {
  ORDER_ID: string;
  ORDER_STATE: OrderState;
  /** Set for group orders: a GroupState, or an OrderState. */
  GROUP_STATE?: number;
  ORDER_TYPE: OrderType;
  STYPE: GoodsType;
  PAYMENT: KQPayType;
  PAY_MODE: PayMode;
  /** Yuan; that of a draw is in beans where these pay. */
  PAY_FEE: string;
  LIST_PRICE: string;
  /** What other orders cost in beans. */
  POINTS?: number;
  CARRY_FEE: number;
  COUPON_FEE: number;
  IS_STAFF_PAY: number;
  CREATE_TIME: string;
  PAY_DEADLINE?: string;
  RECEIPT_DEADLINE?: string;
  ADDR?: Address;
  OP: Operation[];
  /** Each part has an id of its own, which every call takes too. */
  STORE_ORDER: {
    ORDER_ID: string;
    STORE_ID: string;
    STORE_NAME: string;
    STORE_LOGO: string;
    /** What the user has written to the store. */
    MEMO?: string;
    SKU_LIST: OrderedSku[];
  }[];
  /** Set for draws, which wait in state 1 for their winner, where one is asked for: lists only have STORE_ORDER. */
  TRY_LUCK_SKU?: DrawnSku;
  ORDER_TRIES?: number;
  /** 1 once the winner is known. */
  ORDER_OUT_STATE?: number;
}

interface ByOrder {
  ORDER_ID: string;
}

/** Without a state all orders. */
export const orderList = apiCall<PageParameters & { ORDER_STATE?: OrderState }, ListBody<Order>>(
  'ecshop-api/order/list',
);

/** The refusal of every call about an order that there is not any more. */
export const UNKNOWN_ORDER = 'ORDER10001';

/** Knows orders of every kind, and alone says what can be done with them as a whole. */
export const orderDetail = apiCall<ByOrder, Order>('ecshop-api/order/query2');
export const trialOrderDetail = apiCall<ByOrder, Order>('trier/day/order/query');
export const drawOrderDetail = apiCall<ByOrder, Order>('ecshop-api/trier/luck/order_detail');

export const closeOrder = changeCall<ByOrder>('ecshop-api/order/close');
export const receiveOrder = changeCall<ByOrder>('ecshop-api/order/receipt');
export const deleteOrder = changeCall<ByOrder>('ecshop-api/order/delete');

/** The refusal of an order, or of its payment, when the staff card cannot pay. */
export const STAFF_CARD_REFUSED = 'ORDER10145';

export const payOrder = changeCall<ByOrder & { PAYMENT: KQPayType }, { PAYMENT_STR: string }>(
  'ecshop-api/order/pay',
);

/** Where goods are on their way. */
export interface Logistics {
  /** 1 once they have arrived. */
  IS_SIGN: number;
  COMPANY_NAME: string;
  PHONE: string;
  LOGISTICS_NO: string;
  /** The newest first. */
  LOGISTICS: { STATUS: string; TIME: string }[];
}

export const orderLogistics = apiCall<ByOrder, Logistics>('ecshop-api/order/logistics');
