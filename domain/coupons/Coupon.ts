import { CouponScene, CouponType } from '../../contract/wallet';
import { shortYuanText } from '../../framework/runtime/texts/money';
import { fen, number, whole } from '../../framework/server/sent';

/** Where a coupon serves: in the whole shop, for some goods, or in one store. */
type CouponScope = 'shop' | 'goods' | 'store';

/** A coupon as its ticket shows it. */
export interface Coupon {
  /** Yuan, or tenths of the price for a discount. */
  value: string;
  isDiscount?: boolean;
  /** Stands under the value, such as "满50使用". */
  condition?: string;
  name: string;
  /** The days on which it serves, "2024.06.01-2024.06.30". */
  validity?: string;
  logo?: string;
  /** The goods or stores that it is for, by name. */
  serves?: string;
  scope?: CouponScope;
  /** Why it no longer serves, such as "已使用". */
  spent?: string;
}

const scopes: Record<number, CouponScope> = {
  [CouponScene.shop]: 'shop',
  [CouponScene.goods]: 'goods',
};

/** What servers say of every coupon, each under keys of its own. */
interface CouponTerms {
  type: unknown;
  value: unknown;
  /** Yuan, from which on it serves. */
  threshold: unknown;
  scene: unknown;
}

/** A rate of 0.85 is "8.5", and so is one of 0.085. Moving the point in its text keeps it exact. */
const discountText = (rate: number): string => String(Number(`${rate}e${rate < 0.1 ? 2 : 1}`));

/** What a coupon is worth, from where on, and where. */
export function readTerms({ type, value, threshold, scene }: CouponTerms) {
  const isDiscount = whole(type) === CouponType.discount;
  const from = number(threshold);
  return {
    value: isDiscount ? discountText(number(value)) : shortYuanText(fen(value)),
    isDiscount,
    condition: from ? `满${Math.trunc(from)}使用` : '',
    scope: scopes[whole(scene)] ?? 'store',
  } satisfies Partial<Coupon>;
}
