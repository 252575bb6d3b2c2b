import type { KQPayType } from '../../contract/payTypes';
import { doPayment, isPayment, type PaymentOutcome } from '../../framework/runtime/phone/payment';
import { oneAtATime } from '../../framework/server/oneAtATime';
import { text } from '../../framework/server/sent';
import { LostOrder } from './postOrder';

/** What the server says of an order that it has taken. */
export interface Ordered {
  /** What the pay channel takes; beans and staff cards need none. */
  readonly PAYMENT_STR?: unknown;
  /** Beans or a card were to pay with the order, and have not. */
  readonly isUnpaid?: boolean;
}

/**
 * "lost": nobody knows whether there is an order. The phone has paid nothing for it, so what only the phone pays can be
 * ordered again; beans and staff cards may have paid with the order.
 */
export type OrderOutcome = PaymentOutcome | 'lost';

const payOnce = oneAtATime();

/**
 * Orders with postOrder, or asks with it for the payment of what was ordered, and lets the phone pay. What the result
 * page has to find is left for it while ordering, before any money moves. Undefined when nothing was ordered: the server
 * refused, or a payment is under way already. After "unknown" the server is asked, mostly by the result page, before
 * anything is offered again.
 */
export const orderAndPay = (
  payment: KQPayType,
  order: () => Promise<Ordered | undefined>,
): Promise<OrderOutcome | undefined> =>
  payOnce(async () => {
    try {
      const ordered = await order();
      if (!ordered) return undefined;
      // What the phone has no part in was paid with the order.
      if (!isPayment(payment)) return ordered.isUnpaid ? 'not paid' : 'paid';
      return await doPayment(payment, text(ordered.PAYMENT_STR));
    } catch (failure) {
      if (failure instanceof LostOrder) return 'lost';
      throw failure;
    }
  });
