import {
  addOfflineOrder,
  addOrder,
  offlineSettlement,
  type Settlement,
  settlement,
} from '../../contract/checkout';
import { GoodsType } from '../../contract/goods';
import { OrderType } from '../../contract/orders';
import type { CheckoutKind, CheckoutOrder } from '../../domain/checkout/CheckoutKind';
import { cleansCart, settledOrder } from '../../domain/checkout/openPreOrder';
import { couponRowText } from '../../domain/coupons/couponRowText';
import { askForStaffCard } from '../../domain/pay/askForStaffCard';
import { explainPayRefusal } from '../../domain/pay/explainPayRefusal';
import { postOrder } from '../../domain/pay/postOrder';
import { openPayFail, openPaySuccess } from '../../domain/results/openShopResults';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { post } from '../../framework/server/post';
import type { Sent } from '../../framework/server/sent';
import { type GoodsCheckout, readGoods, readPrice } from './GoodsCheckout';

type Order = CheckoutOrder<GoodsCheckout>;

/** Records a usage event for each of the goods. */
function recordGoods(eventId: string, { stores, coupons }: GoodsCheckout): void {
  const COUPON_INFO = couponRowText(coupons?.offered.length ?? 0, coupons?.inForce?.name);
  for (const store of stores) {
    for (const { name } of store.goods) {
      fire(new RecordEvent(eventId, { COUPON_INFO, STORE_NAME: store.name, NAME: name }));
    }
  }
}

const formOf = ({ shown, payment, memos }: Order) => ({
  STORE_SKU_LIST: shown.ordered.map((store) => {
    const MEMO = memos[store.STORE_ID];
    return { ...store, ...(MEMO && { MEMO }) };
  }),
  PAYMENT: payment,
  ...(shown.coupons?.inForce && { COUPON: shown.coupons.inForce.id }),
  TOTAL_PRICE: shown.total,
});

/** Goods of the shop, which are sent to an address or fetched in a shop. */
export function goodsKind(isSent: boolean): CheckoutKind<GoodsCheckout> {
  const leavesCart = Boolean(cleansCart.openedFor());
  const read = (settled: Sent<Settlement>): GoodsCheckout | undefined => {
    const goods = readGoods(settled);
    return goods.ordered.length ? { settled, ...goods, ...readPrice(settled, isSent) } : undefined;
  };
  return {
    call: isSent ? addOrder : addOfflineOrder,
    isSent,
    settled: settledOrder,
    first: () => read(settledOrder.openedFor() ?? {}),
    explainRefusal: explainPayRefusal,

    async price({ settled, ordered }, { addressId, couponId }, options) {
      const asked = { STORE_SKU_LIST: [...ordered], ...(couponId && { COUPON: couponId }) };
      const newest = { ...options, cancelPrevious: true };
      const body = isSent
        ? await post(settlement, { ...asked, ...(addressId && { ADDR_ID: addressId }) }, newest)
        : await post(offlineSettlement, asked, newest);
      // The goods stay the same, whatever the user chooses.
      return body && read({ ...body, STORE_SKU_LIST: settled.STORE_SKU_LIST });
    },

    isSure: async (payment, { fee }) => payment !== 'STAFFCARD' || Boolean(await askForStaffCard(fee)),

    async order(order, options) {
      const { shown } = order;
      if (!isSent) return postOrder(addOfflineOrder, formOf(order), options);
      const ordered = await postOrder(
        addOrder,
        {
          ADDR_ID: shown.address!.id,
          ...formOf(order),
          ...(shown.carryMode && { CARRY_MODE: shown.carryMode }),
          ...(leavesCart && { CLEAN_CART: 1 as const }),
        },
        options,
      );
      if (ordered) recordGoods('mall_settlement_pay', shown);
      return ordered;
    },

    showResult(outcome, id, shown) {
      const order = {
        id,
        kind: OrderType.plain,
        goodsType: isSent ? GoodsType.toAddress : GoodsType.offline,
      };
      if (outcome === 'paid') recordGoods('mall_pay_success', shown);
      if (outcome === 'not paid') openPayFail(order);
      else openPaySuccess(order, outcome);
    },
  };
}
