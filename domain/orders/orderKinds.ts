import type { ApiCall } from '../../contract/ApiCall';
import { GoodsType } from '../../contract/goods';
import {
  drawOrderDetail,
  type Order as OrderRecord,
  OrderType,
  orderDetail,
  trialOrderDetail,
} from '../../contract/orders';
import { openGoods } from '../goods/openGoods';
import { openTrialSkuDetail, openTryLuckDetail } from '../trials/openTrialPages';
import type { OrderGoods } from './Order';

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
  [GoodsType.toAddress]: shop,
  [GoodsType.travel]: shop,
  [GoodsType.offline]: {
    ...fetched,
    openGoods: ({ spuId, values }) => openGoods(spuId, values, GoodsType.offline),
  },
  [GoodsType.codes]: fetched,
  [GoodsType.card]: fetched,
};

/** By the kind of an order and the type of its goods. */
export function orderKindOf({ kind, goodsType }: { kind: number; goodsType: number }): OrderKind {
  const group: OrderKind = { ...withoutPage, hasCarriage: goodsType !== GoodsType.offline, hasCoupon: false };
  switch (kind) {
    case OrderType.group:
      return group;
    case OrderType.trial:
      return {
        ...group,
        call: trialOrderDetail,
        openGoods: ({ trialId }) => trialId && openTrialSkuDetail(trialId),
      };
    case OrderType.draw:
      return {
        ...shop,
        call: drawOrderDetail,
        openGoods: ({ tries }) => tries && openTryLuckDetail(tries.drawId, tries.issue),
      };
    default:
      return shopKinds[goodsType] ?? withoutPage;
  }
}
