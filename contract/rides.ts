import { apiCall, changeCall, type ListBody } from './ApiCall';

/** What a ride cost. Amounts in yuan. */
export interface RidePayment {
  OUT_TRADE_NO: string;
  PAY_FEE: number;
  LIST_PRICE: number;
  DISCOUNT: number;
  /** The sponsor of the discount. */
  DISCOUNT_LOGO: string;
  DISCOUNT_NAME: string;
  PAY_NAME: string;
  PAY_TIME: string;
  TRADE_TIME: string;
  ROUTE_NAME: string;
}

export const ridePayment = apiCall<{ OUT_TRADE_NO: string }, RidePayment>('buscard-api/vcard/pay/result');

/** Something that a ride is rewarded with. */
export interface Gift {
  GIFT_ID: string;
  CONFIG_TYPE: string;
  /** "9" beans, "1" a coupon. */
  GIFT_TYPE: string;
  NAME: string;
  VALUE: number;
  /** -1 until it is received, 0 from then on. */
  STATE: number;
  /** Where the gift leads before and after it was received. */
  GOTO: string;
  GOT_GOTO: string;
}

export const giftList = apiCall<{ GROUP_ID: string; OUT_SNO: string }, ListBody<Gift>>('/gift/config/list');

/** STATE 0: received. */
export const receiveGift = changeCall<
  { GIFT_ID: string; OUT_SNO: string },
  { STATE: number; GOT_GOTO: string; POINTS: { USABLE_POINTS: number } }
>('gift/receive');
