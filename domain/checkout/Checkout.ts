import type { KQPayType } from '../../contract/payTypes';
import type { DeliveryAddress } from '../address/readAddress';
import type { BoughtGoods } from '../goods/boughtGoodsRow';

/** What is about to be ordered, as its page shows it. Address, coupon and prices are those of one answer of the city. */
export interface Checkout {
  /** That answer. It makes the same page again. */
  settled: object;
  stores: readonly CheckoutStore[];
  address?: DeliveryAddress;
  /** What there is to know of the price, such as the carriage. */
  rows: readonly { label: string; value: string }[];
  /** Absent where no coupon ever serves. */
  coupons?: CheckoutCoupons;
  /** What is to be paid, such as "￥9.90"; empty when the city has not said. */
  price: string;
  /** Ways to pay beside the phone's, or in their place. */
  ownPayments: readonly KQPayType[];
  ownPaymentsOnly?: boolean;
}

/** What one store sends. */
export interface CheckoutStore {
  id: string;
  name: string;
  logo: string;
  goods: readonly BoughtGoods[];
  /** There is nothing to tell the store. */
  takesNoRemark?: boolean;
}

export interface CheckoutCoupons {
  /** Those that can be used, as the city sent them. */
  offered: readonly unknown[];
  inForce?: { id: string; name: string };
}
