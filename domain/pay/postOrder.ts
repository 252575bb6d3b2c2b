import type { ApiCall } from '../../contract/ApiCall';
import { type Order, payOrder } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { toast } from '../../framework/runtime/toast';
import type { CallFailure } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { isYes, type Sent, text, whole } from '../../framework/server/sent';
import { mayBeDone, noteUnclear } from '../../framework/server/unclearChanges';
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
type Taken = Order & { STATE: number; PAYMENT_STR: string };

async function findOut(marks: OrderMarks, sentAt: number): Promise<Sent<Taken> | false | undefined> {
  const order = await findLostOrder(marks, sentAt);
  return order && { ...order, STATE: Number(marks.isPaid) };
}

/** Another order is wanted than the one that got lost. Where that is paid already, the user decides. */
function tellOfOther({ ORDER_ID, STATE, ORDER_TYPE, STYPE }: Sent<Taken>): boolean {
  const id = text(ORDER_ID);
  const isPaid = isYes(STATE);
  noteOrder(id, isPaid ? 'paid' : 'ordered');
  if (isPaid) {
    toast('刚才的订单已经支付成功，没有再次下单');
    openOrderDetail({ id, kind: whole(ORDER_TYPE, 0), goodsType: whole(STYPE, 0) });
  }
  return isPaid;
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
  const sentAt = Date.now();
  const deed = ordering && marksOf(ordering, PAYMENT);
  const ordered: Sent<Taken> | undefined = await post(call as ApiCall<Parameters, object>, order, {
    // An order that nobody pays comes to nothing.
    ...(deed && { deed, isHarmless: !deed.isPaid, findOut, whenOther: tellOfOther }),
    whenUnclear,
    onFailure(failure) {
      if (deed && !deed.isPaid && mayBeDone(failure)) whenUnclear();
      return Boolean(onRefusal?.(failure));
    },
  });
  if (!deed || !ordered) return ordered as Sent<Body> | undefined;
  // A yes may say nothing of the order.
  const taken = Object.keys(ordered).length ? ordered : await findOut(deed, sentAt);
  if (!taken) {
    noteUnclear(call, { deed, isHarmless: !deed.isPaid, sentAt, settlesIn: 0 });
    return whenUnclear();
  }
  const ORDER_ID = text(taken.ORDER_ID);
  if (deed.isPaid || !ORDER_ID || taken.PAYMENT_STR) return taken as Sent<Body>;
  // The phone has to know how to pay what was found.
  const payable: object = { ORDER_ID, ...(await post(payOrder, { ORDER_ID, PAYMENT }, { quiet: true })) };
  return payable as Sent<Body>;
}
