import type { KQPayType } from '../../contract/payTypes';
import { doPayment, isPayment, type PaymentOutcome } from '../../framework/runtime/phone/payment';
import { oneAtATime } from '../../framework/server/oneAtATime';
import { text } from '../../framework/server/sent';

/** What the server says of an order that it has taken. */
interface Ordered {
  /** What the pay channel takes; beans and staff cards need none. */
  readonly PAYMENT_STR?: unknown;
}

const payOnce = oneAtATime();

/**
 * Orders, or asks for the payment of what was ordered, and lets the phone pay. What the result page has to find is left
 * for it while ordering, before any money moves. Undefined when nothing was ordered: the server refused, or a payment is
 * under way already. After "unknown" the server is asked, mostly by the result page, before anything is offered again.
 */
export const orderAndPay = (
  payment: KQPayType,
  order: () => Promise<Ordered | undefined>,
): Promise<PaymentOutcome | undefined> =>
  payOnce(async () => {
    const ordered = await order();
    if (!ordered) return undefined;
    // What the phone has no part in was paid with the order.
    return isPayment(payment) ? doPayment(payment, text(ordered.PAYMENT_STR)) : 'paid';
  });
