/*
 * Gives one resident three sample coupons and answers requests for the list and the detail of the
 * coupons a user holds. Both answers pass stored coupons through now, which reports an overdue one
 * as invalid in a copy and leaves the stored one as it was.
 */
import {
  AskedState,
  CouponScene,
  CouponType,
  couponDetail,
  couponList,
  type HeldCoupon,
  WalletState,
} from '../../../contract/wallet';
import { answerUser, type CityPart, Refusal } from '../answer';
import { rechargeCoupon } from '../cards/rechargeCoupons';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { timeText } from '../times';

const DAY = 24 * 3600_000;

/** One for the whole shop, and two for recharges that came too long ago. */
function pastCoupons(now: Date): HeldCoupon[] {
  const ago = (days: number) => new Date(now.getTime() - days * DAY);
  // Spread over a recharge coupon below, these fields replace its own, and the fields not named
  // here stay.
  const discount: Partial<HeldCoupon> = {
    NAME: '商城',
    COUPON_TYPE: CouponType.discount,
    PRIVILEGE: 0.85,
    SCENE_TYPE: CouponScene.shop,
    SCENE_VALUE: '',
    SCENE_VALUE_NAME: '全场',
    STORE_ID: '',
  };
  return [
    rechargeCoupon(3, 0, ago(45)),
    { ...rechargeCoupon(2, 0, ago(20)), STATE: WalletState.used },
    { ...rechargeCoupon(0, 100, ago(2)), ...discount },
  ];
}

/** The coupons that users hold. */
export const coupons: CityPart = (city) => {
  city.residents.withPhone(wang.phone)!.coupons.push(...pastCoupons(city.now()));

  /** A coupon that nobody used becomes invalid by itself. */
  const now = (coupon: HeldCoupon): HeldCoupon =>
    coupon.STATE === WalletState.usable && coupon.DEADLINE < timeText(city.now())
      ? { ...coupon, STATE: WalletState.invalid }
      : coupon;

  return [
    answerUser(couponList, ({ STATE, ...asked }, user) => {
      // Expiry must be applied before the filter, or overdue coupons would still count as usable.
      // Deadlines compare as text, which works because year, month, day and time stand in that
      // order with fixed widths.
      const all = user.coupons.toReversed().map(now);
      // Asking for usable coupons gives those alone; any other STATE gives all the rest, used and
      // invalid together.
      return listBody(
        all.filter((one) => (one.STATE === WalletState.usable) === (String(STATE) === AskedState.usable)),
        asked,
      );
    }),
    answerUser(couponDetail, ({ CNO }, user) => {
      const found = user.coupons.find(({ COUPON_NO }) => COUPON_NO === CNO);
      if (!found) throw new Refusal('CPN100001', '没有找到这张优惠券');
      const coupon = now(found);
      return {
        ...coupon,
        SHOW_USE: coupon.STATE === WalletState.usable ? 1 : 0,
        USEAGE: '<p>每笔订单限用一张，<b>不能兑换现金</b>。<br>请在有效期内使用。</p>',
      };
    }),
  ];
};
