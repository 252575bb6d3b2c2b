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

export const GiftState = {
  waiting: -1,
  received: 0,
} as const;
export type GiftState = (typeof GiftState)[keyof typeof GiftState];

/** What people are given. There are other types, which other pages give. */
export const GiftType = {
  coupon: '1',
  beans: '9',
} as const;

/** Something that a ride is rewarded with. */
export interface Gift {
  GIFT_ID: string;
  /** "1" for one that is received where it is shown. */
  CONFIG_TYPE: string;
  GIFT_TYPE: string;
  NAME: string;
  VALUE: number;
  STATE: GiftState;
  /** Where the gift leads before and after it was received. */
  GOTO: string;
  GOT_GOTO: string;
}

export const giftList = apiCall<{ GROUP_ID: string; OUT_SNO: string }, ListBody<Gift>>('/gift/config/list');

export const receiveGift = changeCall<
  { GIFT_ID: string; OUT_SNO: string },
  { STATE: GiftState; GOT_GOTO: string; POINTS: { USABLE_POINTS: number } }
>('gift/receive');
