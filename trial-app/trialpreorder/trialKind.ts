import { GoodsType } from '../../contract/goods';
import { OrderType } from '../../contract/orders';
import { orderTrial, trialSettlement } from '../../contract/trials';
import type { CheckoutKind } from '../../domain/checkout/CheckoutKind';
import { settledOrder } from '../../domain/checkout/openPreOrder';
import { postOrder } from '../../domain/pay/postOrder';
import { openPayFail, openPaySuccess } from '../../domain/results/openShopResults';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { post } from '../../framework/server/post';
import { readTrialCheckout, type TrialCheckout } from './TrialCheckout';

export const recordTrial = (eventId: string, { stores: [store] }: TrialCheckout): void =>
  fire(new RecordEvent(eventId, { STORE_NAME: store!.name, SKU_NAME: store!.goods[0]!.name }));

/** Goods to try, for beans or for money. */
export const trialKind: CheckoutKind<TrialCheckout> = {
  call: orderTrial,
  isSent: true,
  settled: settledOrder,

  // The shop's checkout may have left goods of its own there.
  first: () => readTrialCheckout(settledOrder.openedFor() ?? {}),

  async price({ trialId, carriage, settled }, { addressId }, options) {
    const asked = { DAY_SKU_ID: trialId, SKU_NUM: 1 as const, ...(addressId && { ADDR_ID: addressId }) };
    const body = await post(trialSettlement, asked, { ...options, cancelPrevious: true });
    if (!body) return undefined;
    // Some cities leave out what has not changed, or send null for it.
    const STORE_NAME = body.STORE_NAME ?? settled.STORE_NAME;
    const POINTS = body.POINTS ?? settled.POINTS;
    return readTrialCheckout({ ...body, STORE_NAME, POINTS, PAY_MODE: settled.PAY_MODE }, carriage);
  },

  order({ shown, payment, memos }, options) {
    const [memo] = Object.values(memos);
    const order = {
      ADDR_ID: shown.address!.id,
      DAY_SKU_ID: shown.trialId,
      SKU_NUM: shown.count,
      PAYMENT: payment,
      TOTAL_PRICE: shown.total,
      ...(shown.carriage.mode && { CARRY_MODE: shown.carriage.mode }),
      ...(memo && { MEMO: memo }),
    };
    return postOrder(orderTrial, order, options);
  },

  showResult(outcome, id, shown) {
    const order = { id, kind: OrderType.trial, goodsType: GoodsType.toAddress };
    if (outcome === 'paid' && !shown.ownPaymentsOnly) recordTrial('try_daily_pay_success', shown);
    if (outcome === 'not paid') openPayFail(order);
    else openPaySuccess(order, outcome);
  },
};
