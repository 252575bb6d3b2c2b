import type { OrderedStore, Settlement } from '../../contract/checkout';
import type { GoodsType } from '../../contract/goods';
import { readGivenAddress } from '../../domain/address/readAddress';
import type { Checkout } from '../../domain/checkout/Checkout';
import { couponInForce } from '../../domain/coupons/couponInForce';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { priceText } from '../../framework/runtime/texts/money';
import { fen, isYes, list, number, priceOf, type Sent, text, whole } from '../../framework/server/sent';

/** Goods of the shop that are about to be ordered. */
export interface GoodsCheckout extends Checkout {
  settled: Sent<Settlement>;
  /** The goods as orders name them. */
  ordered: readonly OrderedStore[];
  /** What they cost, in yuan, and what is to be paid, in fen. */
  total: number;
  fee: number;
  /** How they are sent; empty for what nobody sends. */
  carryMode: string;
}

/** What is to be ordered. */
export function readGoods(body: Sent<Settlement>): Pick<GoodsCheckout, 'stores' | 'ordered'> {
  const stores = list(body.STORE_SKU_LIST);
  return {
    stores: stores.map((store) => ({
      id: text(store.STORE_ID),
      name: text(store.STORE_NAME),
      logo: text(store.STORE_LOGO),
      goods: list(store.SKU_LIST).map((sku) => ({
        name: text(sku.NAME),
        picture: text(sku.PIC),
        kind: text(sku.PROPS_NAME),
        count: whole(sku.SKU_NUM, 0),
        price: priceOf(sku.BUY_PRICE),
        listPrice: priceOf(listPriceAbove(sku.BUY_PRICE, sku.LIST_PRICE)),
      })),
    })),
    ordered: stores.map((store) => ({
      STORE_ID: text(store.STORE_ID),
      SKU_LIST: list(store.SKU_LIST).map(({ SKU_ID, STYPE, SKU_NUM }) => ({
        // These two go back as they came.
        SKU_ID: SKU_ID as string,
        STYPE: STYPE as GoodsType,
        SKU_NUM: whole(SKU_NUM, 0),
      })),
    })),
  };
}

/** What the choice of the user changes. */
export function readPrice(
  body: Sent<Settlement>,
  isSent: boolean,
): Omit<GoodsCheckout, 'settled' | 'stores' | 'ordered'> {
  const { ADDR, COUNT_FEE, PAY_FEE, POSTAL_FEE, COUPON_LIST, IS_STAFF_PAY } = body;
  const postage = list(POSTAL_FEE).find(({ STATE }) => isYes(STATE));
  const offered = list(COUPON_LIST);
  const inForce = couponInForce(offered);
  return {
    address: isSent ? readGivenAddress(ADDR) : undefined,
    rows: [
      { label: '合计', value: priceOf(COUNT_FEE) },
      { label: '运费', value: priceText(fen(postage?.CARRY_FEE)) },
    ],
    coupons: {
      offered,
      inForce: inForce && { id: text(inForce.COUPON_ID), name: text(inForce.NAME) },
    },
    price: priceOf(PAY_FEE),
    ownPayments: isYes(IS_STAFF_PAY) ? ['STAFFCARD'] : [],
    total: number(COUNT_FEE),
    fee: fen(PAY_FEE),
    carryMode: isSent ? text(postage?.CARRY_MODE) : '',
  };
}
