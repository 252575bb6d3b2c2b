import { isYes } from '../../framework/server/sent';

/** The coupon that the server has put in force: the first that says so. */
export const couponInForce = <Coupon extends { readonly STATE?: unknown }>(
  coupons: readonly Coupon[],
): Coupon | undefined => coupons.find(({ STATE }) => isYes(STATE));
