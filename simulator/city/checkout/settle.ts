import type { Address } from '../../../contract/addresses';
import type { OrderedStore, Postage } from '../../../contract/checkout';
import { UNKNOWN_GOODS } from '../../../contract/goods';
import { CouponType, type HeldCoupon, WalletState } from '../../../contract/wallet';
import { fenOf } from '../../../framework/runtime/texts/money';
import { type City, type CityUser, Refusal } from '../answer';
import type { Pieces } from '../shop/Shop';
import { sum } from '../sum';
import { timeText } from '../times';
import { checkQuantities } from './checkQuantities';
import { isFor } from './couponPlans';

interface Choice {
  STORE_SKU_LIST: OrderedStore[];
  COUPON?: string;
  ADDR_ID?: string;
}

export interface UsableCoupon {
  coupon: HeldCoupon;
  /** What it saves on each of the goods, in fen. */
  saves: number[];
}

/** What goods would cost. All amounts are in fen. */
export interface Settled {
  pieces: Pieces[];
  /** Those that can be used, the one that saves most first, and the one in force. */
  coupons: UsableCoupon[];
  coupon?: UsableCoupon;
  address?: Address;
  postage: Postage[];
  goodsFee: number;
  fee: number;
}

const costOf = ({ sku, quantity }: Pieces) => sku.price * quantity;

/** Divides an amount by weight, to the last fen. */
function share(amount: number, weights: number[]): number[] {
  let left = amount;
  let weight = sum(weights);
  return weights.map((one) => {
    const part = weight ? Math.round((left * one) / weight) : 0;
    left -= part;
    weight -= one;
    return part;
  });
}

/** What a coupon saves on each of the goods; undefined when it does not serve for them. */
function savings(coupon: HeldCoupon, pieces: Pieces[]): number[] | undefined {
  const costs = pieces.map((one) => (isFor(coupon, one.sku.goods) ? costOf(one) : 0));
  const total = sum(costs);
  if (!total || total < fenOf(coupon.TOP_PRICE)) return undefined;
  const { COUPON_TYPE, PRIVILEGE } = coupon;
  const saved =
    COUPON_TYPE === CouponType.discount ? total - Math.round(total * PRIVILEGE) : fenOf(PRIVILEGE);
  return share(Math.min(saved, total), costs);
}

/** Who has not chosen an address yet gets the default one. */
export const addressOf = ({ addresses }: CityUser, id?: string): Address | undefined =>
  id
    ? addresses.find(({ ADDR_ID }) => ADDR_ID === id)
    : (addresses.find(({ IS_DEFAULT }) => IS_DEFAULT) ?? addresses[0]);

/** A city sends for little to its own people, and further for more. Dear orders at home travel free. */
export function postageTo({ AREA_CODE }: Address, goodsFee: number): Postage[] {
  const isNear = AREA_CODE.startsWith('9801');
  const isInProvince = AREA_CODE.startsWith('98');
  return [
    { STATE: isNear ? 1 : 0, CARRY_MODE: 'CITY', CARRY_FEE: goodsFee < 49_00 ? 5 : 0 },
    { STATE: isNear ? 0 : 1, CARRY_MODE: 'EXPRESS', CARRY_FEE: isInProvince ? 8 : 12.5 },
  ];
}

export const carriageOf = (postage: Postage[]): number =>
  fenOf(postage.find(({ STATE }) => STATE)?.CARRY_FEE ?? 0);

/** Works out what goods would cost this user, and refuses what cannot be bought. */
export function settle(city: City, user: CityUser, choice: Choice, isOffline: boolean): Settled {
  const pieces = choice.STORE_SKU_LIST.flatMap(({ SKU_LIST }) => SKU_LIST).map(({ SKU_ID, SKU_NUM }) => {
    const sku = city.shop.sku(SKU_ID);
    if (!sku) throw new Refusal(UNKNOWN_GOODS, '商品不存在或已下架');
    if (!sku.goods.store.isOffline === isOffline) throw new Refusal('ORDER10003', '到店自取的商品请单独下单');
    return { sku, quantity: SKU_NUM };
  });
  if (!pieces.length) throw new Refusal('ORDER10004', '请选择商品');
  checkQuantities(user, pieces);

  const now = timeText(city.now());
  const coupons = user.coupons
    .filter(({ STATE, DEADLINE }) => STATE === WalletState.usable && DEADLINE > now)
    .flatMap((coupon) => {
      const saves = savings(coupon, pieces);
      return saves ? [{ coupon, saves }] : [];
    })
    .sort((one, other) => sum(other.saves) - sum(one.saves));
  // Who has not chosen yet gets the best.
  const coupon =
    choice.COUPON === undefined ? coupons[0] : coupons.find((one) => one.coupon.COUPON_NO === choice.COUPON);

  const goodsFee = sum(pieces.map(costOf));
  const address = isOffline ? undefined : addressOf(user, choice.ADDR_ID);
  const postage = address ? postageTo(address, goodsFee) : [];
  const carriage = carriageOf(postage);
  const fee = goodsFee - sum(coupon?.saves ?? []) + carriage;
  return { pieces, coupons, coupon, address, postage, goodsFee, fee };
}
