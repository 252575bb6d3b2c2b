import type { ApiCall } from '../../contract/ApiCall';
import { type Order, payOrder } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { isPayment } from '../../framework/runtime/phone/payment';
import type { CallFailure } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { type Sent, text } from '../../framework/server/sent';
import { noteUnclear } from '../../framework/server/unclearChanges';
import { findLostOrder } from './findLostOrder';

/** No answer says whether the order was taken. */
export class LostOrder extends Error {}

export interface PostOrderOptions {
  /** Refusals that the page explains itself. Gives whether it did. */
  onRefusal?: (failure: CallFailure) => boolean;
  /** Knows the order again in the user's list. Without an answer the page finds it there, and goes on with it. */
  isMeant?: (order: Sent<Order>) => boolean;
}

/** Looks for an order that was taken although no answer said so, and asks how to pay it. */
async function findTaken(isMeant: (order: Sent<Order>) => boolean, payment: KQPayType) {
  const order = await findLostOrder(payment, isMeant);
  if (!order) return order;
  const ORDER_ID = text(order.ORDER_ID);
  // Beans and cards have paid it.
  if (!isPayment(payment)) return { ORDER_ID, STATE: 1 };
  const asked = await post(payOrder, { ORDER_ID, PAYMENT: payment }, { quiet: true });
  return asked && { ORDER_ID, PAYMENT_STR: asked.PAYMENT_STR };
}

/**
 * Sends an order, for orderAndPay. Gives what the city says of it; undefined when it refused, which the user knows by
 * then.
 */
export async function postOrder<
  Parameters extends { PAYMENT: KQPayType },
  Body extends { PAYMENT_STR?: string },
>(
  call: ApiCall<Parameters, Body>,
  order: Parameters,
  { onRefusal, isMeant }: PostOrderOptions = {},
): Promise<Sent<Body> | undefined> {
  const findOut =
    isMeant && (() => findTaken(isMeant, order.PAYMENT) as Promise<Sent<Body> | false | undefined>);
  const ordered = await post(call, order, {
    findOut,
    onFailure: onRefusal,
    whenUnclear() {
      throw new LostOrder();
    },
  });
  if (!findOut || !ordered || Object.keys(ordered).length) return ordered;
  // The yes says nothing of an order.
  const found = await findOut();
  if (found) return found;
  noteUnclear(call);
  throw new LostOrder();
}
