/*
 * Shows which coupon plans a user can still collect and puts a collected one into the wallet. Both
 * answers share a record of who has taken which plan: collecting writes it, and the list leaves
 * out what is in it.
 */
import { couponPlans as couponPlanList, getCoupon, type ShopCoupon } from '../../../contract/shopCoupons';
import { answer, answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import type { ShopGoods } from '../shop/Shop';
import { type CouponPlan, collect, couponName, couponPlans, serves } from './couponPlans';

/** Coupons that users can collect, each once. */
export const shopCoupons: CityPart = (city) => {
  // Kept apart from the wallet, so that using up a coupon does not put its plan on offer again.
  const collected = new Map<CityUser, Set<string>>();

  // Made as if collected now, so the dates shown run from the moment of asking.
  const offered = (plan: CouponPlan): ShopCoupon => {
    const { COUPON_TYPE, PRIVILEGE, SCENE_TYPE, SCENE_VALUE_NAME, TOP_PRICE, STORE_LOGO, ...coupon } =
      collect(city, plan);
    return {
      COUPON_ID: '',
      PLAN_ID: plan.id,
      STATE: 0,
      NAME: couponName(plan),
      COUPON_TYPE,
      SCENE_TYPE,
      COUPON_FEE: PRIVILEGE,
      LIMIT_VALUE: SCENE_VALUE_NAME,
      TOP: TOP_PRICE,
      ...(STORE_LOGO && { STORE_LOGO }),
      USE_START: coupon.USE_START,
      USE_END: coupon.DEADLINE,
    };
  };

  return [
    answer(couponPlanList, ({ SPU_ID, STORE_ID }, { user }) => {
      const { goods } = city.shop;
      // Without a user nothing can have been collected, so all plans are open.
      const open = couponPlans.filter(({ id }) => !user || !collected.get(user)?.has(id));
      const servingFor = (meant: ShopGoods[]) =>
        open.filter((plan) => meant.some((one) => serves(city, plan, one))).map(offered);
      // Without STORE_ID the goods of all stores count, and a plan is listed once however many of
      // them it serves for.
      return {
        GOODS_LIST: servingFor(goods.filter(({ id }) => id === SPU_ID)),
        LIST: servingFor(goods.filter(({ store }) => !STORE_ID || store.id === STORE_ID)),
      };
    }),
    answerUser(getCoupon, ({ PLAN_ID }, user) => {
      const plan = couponPlans.find(({ id }) => id === PLAN_ID);
      if (!plan) throw new Refusal('CPN100002', '优惠券已领完');
      const ids = collected.get(user) ?? new Set();
      // Refused before anything changes, so a second try adds no coupon.
      if (ids.has(PLAN_ID)) throw new Refusal('CPN100003', '您已经领取过这张优惠券');
      collected.set(user, ids.add(PLAN_ID));
      user.coupons.push(collect(city, plan));
      return {};
    }),
  ];
};
