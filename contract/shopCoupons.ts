import { apiCall, changeCall } from './ApiCall';
import type { CouponType } from './wallet';

/** A coupon as the shop offers and uses it. */
export interface ShopCoupon {
  COUPON_ID: string;
  /** What it is collected by. */
  PLAN_ID?: string;
  /** 1 while the order uses it. */
  STATE: number;
  NAME: string;
  COUPON_TYPE: CouponType;
  /** Scope, and with it the value; without it they are SCENE_TYPE and COUPON_FEE. */
  LIMIT_TYPE?: number;
  PRIVILEGE?: number;
  SCENE_TYPE?: number;
  COUPON_FEE?: number;
  /** The name of a scope that is not the whole shop. */
  LIMIT_VALUE?: string;
  /** From which sum on it serves, in yuan; 0 for any. */
  TOP: number;
  STORE_LOGO?: string;
  USE_START: string;
  USE_END: string;
}

/** Coupons to collect: those that serve for the goods, and all that the store offers, or the whole shop. */
export const couponPlans = apiCall<
  { SPU_ID?: string; STORE_ID?: string },
  { GOODS_LIST: ShopCoupon[]; LIST: ShopCoupon[] }
>('ecshop-api/coupon/plan/list');

export const getCoupon = changeCall<{ PLAN_ID: string }>('ecshop-api/coupon/get');
