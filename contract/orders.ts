import { apiCall, changeCall, type ListBody, type PageParameters } from './ApiCall';
import type { Address } from './addresses';
import type { KQPayType } from './payTypes';

/** -2 closed, -1 to be paid, 0 done, 1 to be sent, 2 sent, 3 to be commented on. */
export type OrderState = -2 | -1 | 0 | 1 | 2 | 3;

/**
 * What can be done with an order or its goods: 1 pay, 2 cancel, 3 confirm receipt, 4 comment, 5 logistics, 6 and 7 ask
 * for a refund, 8 refund under way, 12 refunded, 13 refund refused, 14 show the tickets, 15 delete, 16 comment on a
 * trial. For refunds 9 sends the goods back, 10 withdraws, 11 changes.
 */
export type Operation = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16;

export interface OrderedSku {
  SKU_ID: string;
  SPU_ID: string;
  SKU_NAME: string;
  SKU_PIC: string;
  SKU_PROPS: string;
  SKU_PROPS_NAME: string;
  SKU_NUM: number;
  /** 1 beans, 2 yuan. */
  PAY_MODE: number;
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
}

/** The goods of a draw. */
export interface DrawnSku extends OrderedSku {
  LUCK_SKU_ID: string;
  ISSUE: string;
  /** Absent before the draw. */
  HAS_WON?: number;
  WIN_NO?: string;
  PAY_PRICE: { '1': number; '2': number };
}

export interface Order {
  ORDER_ID: string;
  ORDER_STATE: OrderState;
  /** Set for group orders: -4 and -3 failed, 4 paid and waiting for others. */
  GROUP_STATE?: number;
  /** 2 group order, 3 draw, 5 daily trial, any other a plain one. */
  ORDER_TYPE: number;
  /** 0 sent to an address, 2 travel, 3 bus tickets, 4 and 5 fetched in a shop, 6 card. */
  STYPE: number;
  PAYMENT: KQPayType;
  /** 1 beans, 2 yuan. */
  PAY_MODE: number;
  PAY_FEE: number;
  LIST_PRICE: number;
  POINTS: number;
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
    SKU_LIST: OrderedSku[];
  }[];
  /** Set for draws, which wait in state 1 for their winner: the same goods as in STORE_ORDER, with more to say. */
  TRY_LUCK_SKU?: DrawnSku;
  ORDER_TRIES?: number;
  /** 1 once the winner is known. */
  ORDER_OUT_STATE?: number;
}

interface ByOrder {
  ORDER_ID: string;
}

/** Without a state all orders. */
export const orderList = apiCall<PageParameters & { ORDER_STATE?: -1 | 1 | 2 | 3 }, ListBody<Order>>(
  'ecshop-api/order/list',
);

/** The refusal of every call about an order that there is not any more. */
export const UNKNOWN_ORDER = 'ORDER10001';

export const orderDetail = apiCall<ByOrder, Order>('ecshop-api/order/query2');
export const trialOrderDetail = apiCall<ByOrder, Order>('trier/day/order/query');
export const drawOrderDetail = apiCall<ByOrder, Order>('ecshop-api/trier/luck/order_detail');

export const closeOrder = changeCall<ByOrder>('ecshop-api/order/close');
export const receiveOrder = changeCall<ByOrder>('ecshop-api/order/receipt');
export const deleteOrder = changeCall<ByOrder>('ecshop-api/order/delete');

/** Refuses with ORDER10145 when the staff card cannot pay. */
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
