import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { CouponGetPlace } from '../places/shopPlaces';

/** The store and the goods whose coupons are offered. */
export const couponStore = textHandOver('couponstoreid', 'phone');
export const couponGoods = textHandOver('hkrqmklgjspuid', 'phone');

/** Opens the page with the coupons that a store offers, for all that it sells or for some goods. */
export function openCouponGet(storeId: string, spuId = ''): void {
  couponStore.leave(storeId);
  couponGoods.leave(spuId);
  goToPlace(CouponGetPlace);
}
