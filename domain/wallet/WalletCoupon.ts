import type { HeldCoupon } from '../../contract/wallet';
import { daysText } from '../../framework/runtime/serverTime';
import { filledText, type Sent, text, whole } from '../../framework/server/sent';
import { type Coupon, readTerms } from '../coupons/Coupon';
import { spentWord } from './spentWord';

/** A coupon that the user holds. */
export interface WalletCoupon extends Coupon {
  number: string;
  /** What it serves for, where that is one thing. */
  goodsId: string;
  storeId: string;
}

const DIRECT = 2;

const kindText = (type: unknown): string => (whole(type) === DIRECT ? '直减券' : '满减券');

export function readWalletCoupon(sent: Sent<HeldCoupon>): WalletCoupon {
  const terms = readTerms({
    type: sent.COUPON_TYPE,
    value: sent.PRIVILEGE,
    threshold: sent.TOP_PRICE,
    scene: sent.SCENE_TYPE,
  });
  const spent = spentWord(sent.STATE);
  const place = terms.scope === 'shop' && !spent ? '全场' : '';
  const kind = terms.isDiscount ? `${terms.value}折券` : kindText(sent.COUPON_TYPE);
  return {
    ...terms,
    number: text(sent.COUPON_NO),
    goodsId: text(sent.SCENE_VALUE),
    storeId: filledText(sent.STORE_ID),
    name: text(sent.NAME) + place + kind,
    validity: daysText(text(sent.USE_START), text(sent.DEADLINE)),
    logo: filledText(sent.STORE_LOGO),
    spent,
  };
}
