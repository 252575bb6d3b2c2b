import type { ShopCoupon } from '../../contract/shopCoupons';
import { couponInForce } from '../../domain/coupons/couponInForce';
import { chosenCoupon, offeredCoupons } from '../../domain/coupons/openCouponChoose';
import { readShopCoupon } from '../../domain/coupons/readShopCoupon';
import { startPage } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { parseList } from '../../framework/runtime/store/localStore';
import { visit } from '../../framework/runtime/visit';
import { withValues } from '../../framework/runtime/withValues';
import { type Sent, text } from '../../framework/server/sent';
import { CouponChooseView } from './CouponChooseView';

/** Leaves the choice for the order, and closes the page. The first tap counts. */
function choose(id: string): void {
  if (visit.wentBack) return;
  chosenCoupon.leave(id);
  fire(new ModuleBackEvent());
}

/** Starts the page where the user chooses a coupon for an order, or none. */
export function startCouponChoosePage(): void {
  const sent: Sent<ShopCoupon>[] = parseList(offeredCoupons.openedFor());
  const inForce = couponInForce(sent);
  const coupons = sent
    .map((one) => ({
      id: text(one.COUPON_ID),
      coupon: readShopCoupon(one),
      isInForce: one === inForce,
    }))
    .filter(({ id }) => id);
  startPage({ view: withValues(new CouponChooseView(), { coupons, choose }) });
}
