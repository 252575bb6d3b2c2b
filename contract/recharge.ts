import { apiCall, changeCall } from './ApiCall';
import type { CardState } from './cards';
import type { KQPayType } from './payTypes';
import type { TradeType } from './trades';

/** Whether somebody's card can be recharged, by their phone number. */
export const canRecharge = apiCall<
  { PHONE: string },
  {
    STATE: CardState;
    /** The holder, partly hidden. */
    NAME: string;
  }
>('buscard-api/buscard/virtual/canRecharge');

/** A coupon that an amount can be paid with. */
export interface SkuCoupon {
  COUPON_ID: string;
  NAME: string;
  /** What is left to pay, in yuan. */
  PAY_PRICE: string;
  /** 1 for the one that is in force unless the user chooses. */
  STATE: number;
}

export const skuCoupons = apiCall<{ SKU_ID: string; STORE_ID: string }, { COUNT: number; LIST: SkuCoupon[] }>(
  'ecshop-api/order/user/sku_coupons',
);

interface RechargeOrder {
  SKU_ID: string;
  /** The name of the amount that arrives on the card, such as "50元", and the price of it in yuan. */
  COIN: string;
  PRICE: string;
  PAYMENT: KQPayType;
  COUPON_NO?: string;
  /** One of the user's own cards, or the phone number of another holder. */
  CARD_NO?: string;
  PHONE?: string;
}

/** PAYMENT_STR is what the pay channel takes. */
export const orderRecharge = changeCall<RechargeOrder, { ORDER_ID: string; PAYMENT_STR: string }>(
  'buscard-api/vcard/app_recharge/ordering',
);

/** A recharge that was paid. Refused as long as it is not. */
export const rechargeDetail = apiCall<
  { OUT_TRADE_NO: string },
  {
    OUT_TRADE_NO: string;
    PAY_FEE: string;
    TRADE_TIME: string;
    /** How it was paid. */
    PAYMENT: TradeType;
  }
>('buscard-api/vcard/app_recharge/detail');
