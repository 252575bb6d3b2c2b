import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { CouponChoosePlace } from '../places/shopPlaces';

/** The coupons that an order can use, as the city sent them: a JSON list. */
export const offeredCoupons = textHandOver('klggnjhicouponlist', 'user');

/** The choice that comes back: a COUPON_ID, or "none". */
export const chosenCoupon = textHandOver('kldfjkasdilgk990', 'user');
export const NONE = 'none';

/** Lets the user choose a coupon for an order. */
export function openCouponChoose(coupons: readonly unknown[]): void {
  offeredCoupons.leave(JSON.stringify(coupons));
  // Who leaves by the back button has chosen nothing; an older choice is none.
  chosenCoupon.forget();
  goToPlace(CouponChoosePlace);
}
