import type { KQPayType } from '../../contract/payTypes';
import { oneAtATime } from '../../framework/page/oneAtATime';
import {
  doPayment,
  isPaidByPhone,
  type Payment,
  type PaymentOutcome,
} from '../../framework/runtime/phone/payment';
import { text } from '../../framework/server/sent';
import { LostOrder } from './postOrder';
import { mayBePaid, noteOrder, notePurchase, type Purchase } from './purchaseUnderWay';

/** What the server says of an order that it has taken. */
export interface Ordered {
  readonly ORDER_ID?: unknown;
  /** What the pay channel takes; beans and staff cards need none. */
  readonly PAYMENT_STR?: unknown;
  /** What has become of beans or a card that were to pay with the order. Without it they have paid. */
  readonly outcome?: PaymentOutcome;
}

/**
 * "unknown": the phone has not said whether it has paid. "lost": nobody knows whether there is an order. The phone has
 * paid nothing for it, but beans and staff cards may have paid with the order.
 */
export type OrderOutcome = PaymentOutcome | 'lost';

const progress = { paid: 'paid', unknown: 'unsure', 'not paid': 'ordered' } as const;

const payOnce = oneAtATime();

/** Lets the phone pay. */
async function payByPhone(orderId: string, payment: Payment, payInfo: string): Promise<PaymentOutcome> {
  noteOrder(orderId, 'asked');
  const outcome = await doPayment(payment, payInfo);
  noteOrder(orderId, progress[outcome]);
  return outcome;
}

/** Asks for the payment, and lets the phone pay. A page that is loaded anew meanwhile has an interruptedPurchase. */
async function pay(
  purchase: Purchase,
  order: () => Promise<Ordered | undefined>,
): Promise<OrderOutcome | undefined> {
  const { payment } = purchase;
  notePurchase(purchase);
  try {
    const ordered = await order();
    if (!ordered) return undefined;
    purchase.orderId ||= text(ordered.ORDER_ID);
    notePurchase(purchase);
    if (purchase.orderId) noteOrder(purchase.orderId, 'ordered');
    const payInfo = text(ordered.PAYMENT_STR);
    // What the phone has no part in was paid with the order.
    if (!isPaidByPhone(payment)) {
      if (!purchase.orderId) return 'lost';
      const { outcome = 'paid' } = ordered;
      noteOrder(purchase.orderId, progress[outcome]);
      return outcome;
    }
    if (payInfo) return await payByPhone(purchase.orderId, payment, payInfo);
    // The city has an order, but nothing to pay for it with: only its own page can tell more.
    return purchase.orderId ? 'unknown' : 'lost';
  } catch (failure) {
    if (!(failure instanceof LostOrder)) throw failure;
    return 'lost';
  } finally {
    notePurchase();
  }
}

/**
 * Lets the user pay what was ordered before; asks for that with postOrder. Undefined when there is nothing to pay: the
 * server refused, or a payment is under way already. After "unknown" a result page asks the server, and nothing is paid
 * again before the money must have arrived.
 */
export const payFor = (orderId: string, payment: KQPayType, order: () => Promise<Ordered | undefined>) =>
  payOnce(async () =>
    mayBePaid(orderId) ? 'unknown' : pay({ orderId, payment, fee: 0, time: new Date() }, order),
  );

/** Orders something with postOrder, and lets the user pay it as above. */
export const orderAndPay = (payment: KQPayType, order: () => Promise<Ordered | undefined>, fee = 0) =>
  payOnce(async () => {
    const purchase: Purchase = { orderId: '', payment, fee, time: new Date() };
    const outcome = await pay(purchase, order);
    return outcome && { ...purchase, outcome };
  });
