import type { ApiCall } from '../../contract/ApiCall';
import { OrderState, payOrder } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { isPaidByPhone } from '../../framework/runtime/phone/payment';
import { priceText } from '../../framework/runtime/texts/money';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { toast } from '../../framework/runtime/toast';
import { type CallFailure, mayBeDone } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { isYes, type Sent, text, whole } from '../../framework/server/sent';
import { noteUnclear, settle } from '../../framework/server/unclearChanges';
import { openOrderDetail } from '../orders/openOrderDetail';
import { findLostOrder, goodsOf, type Ordering, orderDeed, type Taken } from './findLostOrder';
import { noteOrder } from './purchaseUnderWay';

/** No answer says whether the order was taken. */
export class LostOrder extends Error {}

export interface PostOrderOptions {
  /** Refusals that the page explains itself. Gives whether it did. */
  onRefusal?: (failure: CallFailure) => boolean;
  /** What the user orders, where their list tells whether it was taken. Without an answer the page goes on from there. */
  ordering?: Ordering;
}

/** Leads to an order that got lost, where another one is wanted: what becomes of it is up to the user. */
export function openLostOrder({ ORDER_ID, STATE, ORDER_TYPE, STYPE }: Sent<Taken>): void {
  const id = text(ORDER_ID);
  if (isYes(STATE)) {
    noteOrder(id, 'paid');
    toast('刚才的订单已经支付成功，没有再次下单');
  }
  openOrderDetail({ id, kind: whole(ORDER_TYPE, 0), goodsType: whole(STYPE, 0) });
}

/**
 * Sends an order, for orderAndPay. Gives what the city says of it; undefined when it refused, or when another one is paid
 * already, which the user knows by then.
 */
export async function postOrder<
  Parameters extends { PAYMENT: KQPayType },
  Body extends { PAYMENT_STR?: string },
>(
  call: ApiCall<Parameters, Body>,
  order: Parameters,
  { onRefusal, ordering }: PostOrderOptions = {},
): Promise<Sent<Body> | undefined> {
  const { PAYMENT } = order;
  const whenUnclear = () => {
    throw new LostOrder();
  };
  const onFailure = (failure: CallFailure) => Boolean(onRefusal?.(failure));
  if (!ordering) return post(call, order, { whenUnclear, onFailure });

  // An order that nobody pays comes to nothing. One that costs nothing is paid at once, like those of beans and cards.
  const isHarmless = isPaidByPhone(PAYMENT) && ordering.price !== priceText(0);
  const sent = { deed: orderDeed(order, ordering), isHarmless, sentAt: Date.now() };
  const { deed, sentAt } = sent;
  const ordered: Sent<Taken> | undefined = await post(call as ApiCall<Parameters, object>, order, {
    deed,
    isHarmless,
    findOut: findLostOrder,
    whenOther(found: Sent<Taken>) {
      // An unpaid one for other goods is in nobody's way.
      if (isYes(found.STATE) || goodsOf(found) === deed.goods) openLostOrder(found);
    },
    whenUnclear,
    onFailure(failure) {
      if (isHarmless && mayBeDone(failure)) whenUnclear();
      return onFailure(failure);
    },
  });
  if (!ordered) return undefined;
  // A yes may say nothing of the order.
  const taken = Object.keys(ordered).length ? ordered : await findLostOrder(deed, sentAt, isHarmless);
  if (!taken) {
    noteUnclear(call, sent, 0);
    return whenUnclear();
  }
  const ORDER_ID = text(taken.ORDER_ID);
  // Only lists tell the state.
  const isUnpaid = text(taken.ORDER_STATE) ? whole(taken.ORDER_STATE) === OrderState.unpaid : isHarmless;
  if (!isUnpaid || !ORDER_ID || taken.PAYMENT_STR) return taken as Sent<Body>;

  // What was found has to be paid on its own. Until that is possible the next tap finds it again.
  const found = { ...sent, sentAt: Number(readServerTime(text(taken.CREATE_TIME)) ?? sentAt) };
  noteUnclear(call, found);
  const payable = await post(payOrder, { ORDER_ID, PAYMENT }, { whenUnclear, onFailure }).catch((failure) => {
    // A card may have paid: the order's own page tells.
    if (isHarmless || !(failure instanceof LostOrder)) throw failure;
    return { outcome: 'unknown' };
  });
  if (payable) settle(call);
  // It goes on waiting for its money, however that comes.
  else noteUnclear(call, { ...found, isHarmless: true }, 0);
  return payable && ({ ORDER_ID, ...payable } as object as Sent<Body>);
}
