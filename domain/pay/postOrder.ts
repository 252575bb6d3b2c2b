import type { ApiCall } from '../../contract/ApiCall';
import { GoodsType } from '../../contract/goods';
import { type Order, OrderType, payOrder } from '../../contract/orders';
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

/** Looks for an order that was taken although no answer said so, and asks how to pay it. */
async function findTaken(marks: OrderMarks, PAYMENT: KQPayType) {
  const found = await findLostOrder(marks);
  // Beans and cards have paid it.
  if (!found || marks.isPaid) return found && { ...found, STATE: 1 };
  const ORDER_ID = text(found.ORDER_ID);
  const asked = await post(payOrder, { ORDER_ID, PAYMENT }, { quiet: true });
  return asked && { ORDER_ID, PAYMENT_STR: asked.PAYMENT_STR };
}

/**
 * Sends an order, for orderAndPay. Gives what the city says of it; undefined when it refused, or when another one was
 * taken before, which the user knows by then.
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
  const findOut = (marks: OrderMarks) => findTaken(marks, PAYMENT) as Promise<Sent<Body> | false | undefined>;
  const deed = ordering && marksOf(ordering, PAYMENT);
  const isHarmless = isPayment(PAYMENT);
  const ordered = await post(call, order, {
    ...(deed && { deed, findOut, isHarmless, whenOther: (found) => openPaidOrder(found as Sent<Order>) }),
    onFailure: onRefusal,
    whenUnclear() {
      throw new LostOrder();
    },
  });
  if (!deed || !ordered || Object.keys(ordered).length) return ordered;
  // The yes says nothing of an order.
  const found = await findOut(deed);
  if (found) return found;
  noteUnclear(call, { deed, isHarmless, isLost: true });
  throw new LostOrder();
}

/** Beans or a card have paid an order that got lost, and the user wants another one by now. They decide. */
function openPaidOrder({ ORDER_ID, ORDER_TYPE, STYPE }: Sent<Order>): void {
  const id = text(ORDER_ID);
  noteOrder(id, 'paid');
  toast('刚才的订单已经支付成功，没有再次下单');
  openOrderDetail({
    id,
    kind: whole(ORDER_TYPE, OrderType.plain),
    goodsType: whole(STYPE, GoodsType.toAddress),
  });
}
