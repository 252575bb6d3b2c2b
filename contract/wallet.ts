import { apiCall, type ListBody, type PageParameters } from './ApiCall';

// What a user holds: codes and tickets that came with an order, and coupons.

export const WalletState = {
  usable: 1,
  invalid: 2,
  used: 3,
} as const;
export type WalletState = (typeof WalletState)[keyof typeof WalletState];

/** What a list is asked for: what can be used, or the rest. */
export const AskedState = {
  usable: '1',
  spent: '2',
  spentCoupons: '4',
} as const;
type AskedTickets = typeof AskedState.usable | typeof AskedState.spent;

/** Tickets that came with one order. */
export interface Voucher {
  ORDER_NO: string;
  /** Its parts are separated by "-". */
  GOODS: string;
  PIC: string;
  /** What is left of them; once nothing is, how many there were. */
  COUNT: number;
  STATE: WalletState;
  /** "2018-03-09 14:05:00", like all times here. */
  USE_START: string;
  USE_END: string;
  GET_TIME: string;
}

export const voucherList = apiCall<PageParameters & { STATE: AskedTickets }, ListBody<Voucher>>(
  'user-api/user/code/list',
);

export interface VoucherCode {
  CODE: string;
  /** What a reader reads. */
  QRCODE_CNO: string;
  GOODS: string;
  PIC: string;
  STATE: WalletState;
  USE_START: string;
  USE_END: string;
  GET_TIME: string;
  /** Markup. */
  USEAGE: string;
}

export const voucherCodes = apiCall<{ ORDER_NO: string }, { LIST: VoucherCode[] }>('user-api/user/code/get');

/** Serves on the days from USE_START to USE_END, or from USE_START on. */
export const TicketTerm = {
  days: 2,
  fromADay: 3,
} as const;

interface TicketTerms {
  NAME?: string;
  TYPE: (typeof TicketTerm)[keyof typeof TicketTerm];
}

/** Tickets that name who rides with them. */
export const ticketList = apiCall<PageParameters & { STATE: AskedTickets }, ListBody<Voucher & TicketTerms>>(
  'user-api/user/ticket/list',
);

export interface HeldTicket extends Omit<VoucherCode, 'CODE'>, TicketTerms {
  CNO: string;
  TRAVEL_PERSON?: string;
  USE_TIME: string;
}

export const ticketCodes = apiCall<{ ORDER_NO: string }, { LIST: HeldTicket[] }>('user-api/user/ticket/get');

/** What a coupon takes off: an amount above a threshold, an amount, or a part. */
export const CouponType = {
  reductionFrom: 1,
  reduction: 2,
  discount: 3,
} as const;
export type CouponType = (typeof CouponType)[keyof typeof CouponType];

/** What a coupon serves for. Any other is like a store. */
export const CouponScene = {
  shop: 0,
  store: 1,
  goods: 3,
} as const;
export type CouponScene = (typeof CouponScene)[keyof typeof CouponScene];

export interface HeldCoupon {
  COUPON_NO: string;
  /** What its title begins with; the page adds its kind. */
  NAME: string;
  COUPON_TYPE: CouponType;
  /** The rate of a discount, such as 0.85; else yuan. */
  PRIVILEGE: number;
  /** Yuan; 0 for a coupon without a threshold. */
  TOP_PRICE: number;
  SCENE_TYPE: CouponScene;
  /** The goods or the store. */
  SCENE_VALUE: string;
  SCENE_VALUE_NAME: string;
  STORE_ID: string;
  /** 1 for a store of its own, 0 for those that the shop runs itself. */
  STORE_TYPE: number;
  STORE_NAME: string;
  STORE_LOGO: string;
  USE_START: string;
  DEADLINE: string;
  STATE: WalletState;
}

export const couponList = apiCall<
  PageParameters & { STATE: typeof AskedState.usable | typeof AskedState.spentCoupons },
  ListBody<HeldCoupon>
>('ecshop-api/coupon/list');

/** SHOW_USE is 1 for a coupon that can be used from here. USEAGE is markup. */
export const couponDetail = apiCall<{ CNO: string }, HeldCoupon & { SHOW_USE: number; USEAGE: string }>(
  'ecshop-api/coupon/detail',
);
