import type { ShopCoupon } from '../../contract/shopCoupons';
import { daysText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text } from '../../framework/server/sent';
import { type Coupon, readTerms } from './Coupon';

/** A coupon as the shop offers it, and as an order uses it. */
export function readShopCoupon(sent: Sent<ShopCoupon>): Coupon {
  const hasLimit = text(sent.LIMIT_TYPE) !== '';
  const terms = readTerms({
    type: sent.COUPON_TYPE,
    value: hasLimit ? sent.PRIVILEGE : sent.COUPON_FEE,
    threshold: sent.TOP,
    scene: hasLimit ? sent.LIMIT_TYPE : sent.SCENE_TYPE,
  });
  return {
    ...terms,
    name: (terms.scope === 'shop' ? '全场' : text(sent.LIMIT_VALUE)) + text(sent.NAME),
    validity: daysText(text(sent.USE_START), text(sent.USE_END)),
    logo: text(sent.STORE_LOGO),
  };
}
