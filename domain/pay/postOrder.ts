import type { ApiCall } from '../../contract/ApiCall';
import { GoodsType } from '../../contract/goods';
import { type Order, OrderState, OrderType, payOrder } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { isPayment } from '../../framework/runtime/phone/payment';
import { toast } from '../../framework/runtime/toast';
import type { CallFailure } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { type Sent, text, whole } from '../../framework/server/sent';
import { noteUnclear } from '../../framework/server/unclearChanges';
import { openOrderDetail } from '../orders/openOrderDetail';
import { findLostOrder, marksOf, type Ordering, type OrderMarks } from './findLostOrder';
import { noteOrder } from './purchaseUnderWay';

/** No answer says whether the order was taken. */
export class LostOrder extends Error {}

export interface PostOrderOptions {
  /** Refusals that the page explains itself. Gives whether it did. */
  onRefusal?: (failure: CallFailure) => boolean;
  /** What is ordered, by which the user's list tells whether it was. Without an answer the page goes on from there. */
  ordering?: Ordering;
}

/** What a yes says of an order, or the list of orders. */
type Taken = Order & { PAYMENT_STR: string };

/** Finds what beans or a card have paid, or what still waits for its money. */
async function findOut(marks: OrderMarks) {
  const order = await findLostOrder(marks);
  return order && { ...order, STATE: 1 };
}

/** Another order is wanted than the one that got lost. Where that is paid already, the user decides. */
function tellOfOther({ ORDER_ID, ORDER_STATE, ORDER_TYPE, STYPE }: Sent<Order>): void {
  const id = text(ORDER_ID);
  const isPaid = whole(ORDER_STATE) !== OrderState.unpaid;
  noteOrder(id, isPaid ? 'paid' : 'ordered');
  if (!isPaid) return;
  toast('刚才的订单已经支付成功，没有再次下单');
  openOrderDetail({
    id,
    kind: whole(ORDER_TYPE, OrderType.plain),
    goodsType: whole(STYPE, GoodsType.toAddress),
  });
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
  const deed = ordering && marksOf(ordering, PAYMENT);
  const isHarmless = isPayment(PAYMENT);
  let ordered: Sent<Taken> | false | undefined = await post(call as ApiCall<Parameters, object>, order, {
    ...(deed && { deed, findOut, isHarmless, whenOther: tellOfOther }),
    onFailure: onRefusal,
    whenUnclear() {
      throw new LostOrder();
    },
  });
  if (!deed || !ordered) return ordered as Sent<Body> | undefined;
  // A yes may say nothing of the order.
  if (!Object.keys(ordered).length) ordered = await findOut(deed);
  if (!ordered) {
    noteUnclear(call, { deed, isHarmless, lostAt: Date.now() });
    throw new LostOrder();
  }
  const ORDER_ID = text(ordered.ORDER_ID);
  if (!isHarmless || !ORDER_ID || ordered.PAYMENT_STR) return ordered as Sent<Body>;
  // The phone has to know how to pay what was found.
  const payable: object = { ORDER_ID, ...(await post(payOrder, { ORDER_ID, PAYMENT }, { quiet: true })) };
  return payable as Sent<Body>;
}
