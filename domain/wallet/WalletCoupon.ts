import { CouponType, type HeldCoupon } from '../../contract/wallet';
import { daysText } from '../../framework/runtime/texts/serverTime';
import { isYes, type Sent, text, whole } from '../../framework/server/sent';
import { type Coupon, readTerms } from '../coupons/Coupon';
import { spentWord } from './spentWord';

/** A coupon that the user holds. */
export interface WalletCoupon extends Coupon {
  /** What it serves for, where that is one thing. */
  goodsId: string;
  storeId: string;
  couponNo: string;
}

const kindText = (type: unknown): string => (whole(type) === CouponType.reduction ? '直减券' : '满减券');

/** The goods or stores that it serves for; empty when the city does not name them. */
function servesFor(
  { STORE_TYPE, STORE_NAME, SCENE_VALUE_NAME }: Sent<HeldCoupon>,
  isForAll: boolean,
): string {
  const goods = isForAll ? '全场通用' : text(SCENE_VALUE_NAME);
  return goods && (isYes(STORE_TYPE) ? text(STORE_NAME) : '自营店铺') + goods;
}

/** Reads a coupon. The list that it stands in says whether it still serves. */
export function readWalletCoupon(sent: Sent<HeldCoupon>, isSpent: boolean): WalletCoupon {
  const terms = readTerms({
    type: sent.COUPON_TYPE,
    value: sent.PRIVILEGE,
    threshold: sent.TOP_PRICE,
    scene: sent.SCENE_TYPE,
  });
  const place = terms.scope === 'shop' && !isSpent ? '全场' : '';
  const kind = terms.isDiscount ? `${terms.value}折券` : kindText(sent.COUPON_TYPE);
  return {
    ...terms,
    goodsId: text(sent.SCENE_VALUE),
    storeId: text(sent.STORE_ID),
    couponNo: text(sent.COUPON_NO),
    name: text(sent.NAME) + place + kind,
    validity: daysText(text(sent.USE_START), text(sent.DEADLINE)),
    serves: servesFor(sent, terms.scope === 'shop'),
    logo: text(sent.STORE_LOGO),
    spent: isSpent ? spentWord(sent.STATE, true) : '',
  };
}
