import type { ApiCall } from '../../contract/ApiCall';
import { type Order, payOrder } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { isPayment } from '../../framework/runtime/phone/payment';
import type { CallFailure } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { type Sent, text } from '../../framework/server/sent';
import { findUnpaid } from './findUnpaid';

/** No answer says whether the order was taken. */
export class LostOrder extends Error {}

export interface PostOrderOptions {
  /** Refusals that the page explains itself. Gives whether it did. */
  onRefusal?: (failure: CallFailure) => boolean;
  /** Knows the order again in the user's list. Without an answer the page finds it there, and goes on with it. */
  isMeant?: (order: Sent<Order>) => boolean;
}

/** Asks how to pay an order that was taken although no answer said so. */
async function findPayment(isMeant: (order: Sent<Order>) => boolean, payment: KQPayType) {
  const order = await findUnpaid(isMeant);
  if (!order) return order;
  const ORDER_ID = text(order.ORDER_ID);
  const asked = await post(payOrder, { ORDER_ID, PAYMENT: payment }, { quiet: true });
  return asked && { ORDER_ID, PAYMENT_STR: asked.PAYMENT_STR };
}

/**
 * Sends an order, for orderAndPay. Gives what the city says of it; undefined when it refused, which the user knows by
 * then.
 */
export function postOrder<Parameters extends { PAYMENT: KQPayType }, Body extends { PAYMENT_STR?: string }>(
  call: ApiCall<Parameters, Body>,
  order: Parameters,
  { onRefusal, isMeant }: PostOrderOptions = {},
): Promise<Sent<Body> | undefined> {
  const payment = order.PAYMENT;
  // What pays with the order does not wait among those to be paid.
  const findOut =
    isMeant && isPayment(payment)
      ? () => findPayment(isMeant, payment) as Promise<Sent<Body> | false | undefined>
      : undefined;
  return post(call, order, {
    findOut,
    onFailure: onRefusal,
    whenUnclear() {
      throw new LostOrder();
    },
  });
}
