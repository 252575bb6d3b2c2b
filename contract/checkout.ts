import { apiCall, changeCall } from './ApiCall';
import type { Address } from './addresses';
import type { GoodsType } from './goods';
import type { KQPayType } from './payTypes';
import type { ShopCoupon } from './shopCoupons';

/** Goods to be ordered, by store. */
export interface OrderedStore {
  STORE_ID: string;
  SKU_LIST: { SKU_ID: string; SKU_NUM: number; STYPE?: GoodsType }[];
}

/** A way to send goods, and what it costs. */
export interface Postage {
  /** 1 for the one in force. */
  STATE: number;
  CARRY_MODE: string;
  CARRY_FEE: number;
}

/** What an order would be and cost. Pages hand it on to the checkout. */
export interface Settlement {
  STORE_SKU_LIST: {
    STORE_ID: string;
    STORE_NAME: string;
    STORE_LOGO: string;
    SKU_LIST: {
      SKU_ID: string;
      SKU_NUM: number;
      STYPE: GoodsType;
      NAME: string;
      PIC: string;
      PROPS_NAME: string;
      BUY_PRICE: number;
      LIST_PRICE: number;
    }[];
  }[];
  ADDR?: Address;
  /** What the goods cost, and what there is to pay, in yuan. */
  COUNT_FEE: number;
  PAY_FEE: number;
  POSTAL_FEE: Postage[];
  COUPON_LIST: ShopCoupon[];
  IS_STAFF_PAY: number;
}

interface SettlementQuestion {
  STORE_SKU_LIST: OrderedStore[];
  /** A COUPON_ID, or "none". When it is absent, the server applies the coupon that saves most. */
  COUPON?: string;
}

export const settlement = apiCall<SettlementQuestion & { ADDR_ID?: string }, Settlement>(
  'ecshop-api/order/settlement2',
);
/** For goods that are fetched in a shop. */
export const offlineSettlement = apiCall<SettlementQuestion, Settlement>(
  'ecshop-api/order/noaddr/settlement2',
);

interface OrderForm {
  STORE_SKU_LIST: (OrderedStore & { MEMO?: string })[];
  PAYMENT: KQPayType;
  /** The coupon in force; absent for none. */
  COUPON?: string;
  /** The goods' COUNT_FEE. */
  TOTAL_PRICE: number;
}

interface PlacedOrder {
  ORDER_ID: string;
  /** What the pay channel takes; a staff card needs none. */
  PAYMENT_STR: string;
}

/** The refusal of an order by an app that is too old; a staff card that cannot pay is a STAFF_CARD_REFUSED. */
export const APP_TOO_OLD = 'ORDER10143';

export const addOrder = changeCall<
  OrderForm & { ADDR_ID: string; CARRY_MODE?: string; CLEAN_CART?: 1 },
  PlacedOrder
>('ecshop-api/order/add2');
export const addOfflineOrder = changeCall<OrderForm, PlacedOrder>('ecshop-api/order/noaddr/add2');
