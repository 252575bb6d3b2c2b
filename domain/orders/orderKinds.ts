import type { ApiCall } from '../../contract/ApiCall';
import {
  drawOrderDetail,
  type Order as OrderRecord,
  orderDetail,
  trialOrderDetail,
} from '../../contract/orders';
import { OFFLINE, openGoods } from '../goods/openGoods';
import { openTrialSkuDetail, openTryLuckDetail } from '../trials/openTrialPages';
import type { OrderGoods } from './Order';

/** Kinds of orders. Any other is like a plain one. */
export const PLAIN = 1;
export const GROUP = 2;
export const DRAW = 3;
export const TRIAL = 5;

/** Types of goods, beside those that are fetched in a shop. */
export const TO_AN_ADDRESS = 0;
const TRAVEL = 2;
export const BUS_TICKETS = 3;
export const CODES = 5;
const CARD = 6;

/** What differs between orders. */
interface OrderKind {
  call: ApiCall<{ ORDER_ID: string }, OrderRecord>;
  /** Whether its page tells what these come to. */
  hasCarriage: boolean;
  hasCoupon: boolean;
  /** Opens the page of the goods, where they have one. */
  openGoods?(goods: OrderGoods): void;
}

const shop: OrderKind = {
  call: orderDetail,
  hasCarriage: true,
  hasCoupon: true,
  openGoods: ({ spuId, values }) => openGoods(spuId, values),
};
const withoutPage: OrderKind = { ...shop, openGoods: undefined };
const fetched: OrderKind = { ...withoutPage, hasCarriage: false };

const shopKinds: Record<number, OrderKind> = {
  [TO_AN_ADDRESS]: shop,
  [TRAVEL]: shop,
  [OFFLINE]: { ...fetched, openGoods: ({ spuId, values }) => openGoods(spuId, values, OFFLINE) },
  [CODES]: fetched,
  [CARD]: fetched,
};

/** By the kind of an order and the type of its goods. */
export function orderKindOf({ kind, goodsType }: { kind: number; goodsType: number }): OrderKind {
  const group: OrderKind = { ...withoutPage, hasCarriage: goodsType !== OFFLINE, hasCoupon: false };
  switch (kind) {
    case GROUP:
      return group;
    case TRIAL:
      return {
        ...group,
        call: trialOrderDetail,
        openGoods: ({ trialId }) => trialId && openTrialSkuDetail(trialId),
      };
    case DRAW:
      return {
        ...shop,
        call: drawOrderDetail,
        openGoods: ({ tries }) => tries && openTryLuckDetail(tries.drawId, tries.issue),
      };
    default:
      return shopKinds[goodsType] ?? withoutPage;
  }
}
