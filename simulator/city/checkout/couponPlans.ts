/*
 * Holds the kinds of coupons on offer and turns one into a coupon in a user's wallet. A plan names
 * its goods or store by text; collecting looks that up in the city's shop and writes the ids into
 * the coupon, and by these ids it is later decided which goods it serves for. Nothing here
 * remembers who has collected what.
 */
import { CouponScene, CouponType, type HeldCoupon, WalletState } from '../../../contract/wallet';
import { fenOf, shortYuanText } from '../../../framework/runtime/texts/money';
import type { City } from '../answer';
import { orderNo } from '../orderNo';
import { goodsPicture } from '../shop/goodsPicture';
import type { ShopGoods } from '../shop/Shop';
import { timeText } from '../times';

const DAY = 24 * 3600_000;

/** Coupons of one kind, of which each user can collect one. */
export interface CouponPlan
  extends Pick<HeldCoupon, 'COUPON_TYPE' | 'PRIVILEGE' | 'TOP_PRICE' | 'SCENE_TYPE'> {
  id: string;
  /** The store, or the beginning of the goods' name, that it is for. */
  scene: string;
}

/**
 * PRIVILEGE is yuan taken off for reductions, but the part still to be paid for discounts: 0.9
 * saves a tenth. A TOP_PRICE of 0 asks for no minimum.
 */
const plan = (
  id: string,
  COUPON_TYPE: CouponType,
  PRIVILEGE: number,
  TOP_PRICE: number,
  SCENE_TYPE: CouponScene,
  scene = '',
): CouponPlan => ({ id, COUPON_TYPE, PRIVILEGE, TOP_PRICE, SCENE_TYPE, scene });

export const couponPlans: CouponPlan[] = [
  plan('P1', CouponType.reductionFrom, 15, 100, CouponScene.shop),
  plan('P2', CouponType.reduction, 3, 0, CouponScene.shop),
  plan('P3', CouponType.reductionFrom, 8.8, 50, CouponScene.store, '湖畔生活馆'),
  plan('P4', CouponType.discount, 0.9, 0, CouponScene.store, '云岫山货铺'),
  plan('P5', CouponType.reduction, 5, 0, CouponScene.goods, '保温杯'),
  plan('P6', CouponType.discount, 0.75, 60, CouponScene.goods, '晴雨伞'),
  // With it there is nothing left to pay.
  plan('P7', CouponType.reduction, 18, 0, CouponScene.goods, '拿铁'),
];

/** "满100减15元", "立减3元", "9折券" */
export const couponName = ({ PRIVILEGE, TOP_PRICE }: Pick<HeldCoupon, 'PRIVILEGE' | 'TOP_PRICE'>): string => {
  // The kind is told by the size alone, so a reduction has to be at least 1 yuan. 0.75 becomes 75,
  // then 750 fen, which reads as 7.5.
  if (PRIVILEGE < 1) return `${shortYuanText(fenOf(PRIVILEGE) * 10)}折券`;
  return TOP_PRICE ? `满${TOP_PRICE}减${PRIVILEGE}元` : `立减${PRIVILEGE}元`;
};

/** A coupon as it comes into the wallet, good for a month. */
export function collect(city: City, { id, scene, ...value }: CouponPlan): HeldCoupon {
  const { stores, goods } = city.shop;
  const goodsMeant =
    value.SCENE_TYPE === CouponScene.goods ? goods.find(({ name }) => name.startsWith(scene)) : undefined;
  // A coupon for goods also carries the store that sells them; otherwise the scene has to be a
  // store's full name.
  const store = goodsMeant?.store ?? stores.find(({ name }) => name === scene);
  // Read once, so that the number, the start and the deadline 30 days later all belong to the same
  // moment.
  const now = city.now();
  return {
    ...value,
    COUPON_NO: orderNo(now),
    NAME: scene || '商城',
    SCENE_VALUE: goodsMeant?.id ?? store?.id ?? '',
    SCENE_VALUE_NAME: goodsMeant?.name ?? (store ? '全部商品' : '全场'),
    STORE_ID: store?.id ?? '',
    STORE_TYPE: store ? 1 : 0,
    STORE_NAME: store?.name ?? '',
    STORE_LOGO: store ? goodsPicture(city, store, 80) : '',
    USE_START: timeText(now),
    DEADLINE: timeText(new Date(now.getTime() + 30 * DAY)),
    STATE: WalletState.usable,
  };
}

/** Whether a coupon serves for goods. */
export const isFor = (
  { SCENE_TYPE, SCENE_VALUE, STORE_ID }: HeldCoupon,
  { id, store }: ShopGoods,
): boolean => {
  if (SCENE_TYPE === CouponScene.shop) return true;
  // Goods are compared by id, so others whose names begin alike are not served.
  return SCENE_TYPE === CouponScene.goods ? SCENE_VALUE === id : STORE_ID === store.id;
};

/**
 * The coupon made here is only compared and goes into no wallet.
 */
export const serves = (city: City, plan: CouponPlan, goods: ShopGoods): boolean =>
  isFor(collect(city, plan), goods);
