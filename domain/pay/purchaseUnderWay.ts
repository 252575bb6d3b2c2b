import type { KQPayType } from '../../contract/payTypes';
import { isPayment } from '../../framework/runtime/phone/payment';
import { recentNotes } from '../../framework/runtime/store/recentNotes';
import { purchaseNote } from './purchaseNote';

/** What a page is buying. Pay apps may push the page out of memory: the phone loads it anew then. */
export interface Purchase {
  /** Empty as long as the city has not said that it has taken the order. */
  orderId: string;
  payment: KQPayType;
  /** In fen. */
  fee: number;
  /** When the user confirmed it. */
  time: Date;
}

/** Unpaid orders do not last longer. */
const LASTS = 30 * 60_000;
/** A payment that the phone has not told of reaches the city within this time. */
const ARRIVES_WITHIN = 60_000;

const isYounger = (time: number, ms: number) => Date.now() - time < ms;

/** Notes how far the page is, before the next step begins; undefined at the end. */
export const notePurchase = (purchase?: Purchase): void =>
  purchaseNote.keep(purchase ? JSON.stringify(purchase) : '');

/**
 * What the phone was asked to pay, by order, and whether it is known that it no longer pays. So are orders that beans or a
 * card have paid. It outlives a session that ends meanwhile: the user comes back to the same orders.
 */
const payments = recentNotes<{ isOver: boolean }>('payments', LASTS);

/** The phone is about to be asked to pay an order, or has ended: it has paid, or has not said so. */
export const notePayment = (orderId: string, isOver: boolean): void => payments.note(orderId, { isOver });

/** The phone says that it has not paid. */
export const forgetPayment = payments.forget;

/** Whether the phone may have paid an order just now, although the city has not heard of it yet. */
export function mayBePaid(orderId: string): boolean {
  const asked = payments.find(orderId);
  if (!asked) return false;
  if (asked.isOver) return isYounger(asked.time, ARRIVES_WITHIN);
  // Its page was closed, or loaded anew, while the phone paid. Whoever asks this has come back from there.
  notePayment(orderId, true);
  return true;
}

/** Whether an order is of the last half hour, and no page of this phone has heard of its payment. */
export const isNews = (orderId: string, time: Date | undefined): boolean =>
  Boolean(time && isYounger(time.getTime(), LASTS)) && !payments.find(orderId);

/** The purchase in the middle of which the phone has loaded this page anew, once. */
export function interruptedPurchase(): Purchase | undefined {
  const stored = purchaseNote.read();
  if (!stored) return undefined;
  notePurchase();
  const purchase: Purchase = JSON.parse(stored);
  const { orderId, payment } = purchase;
  // The city was still preparing the payment: the phone was never asked to pay.
  if (orderId && isPayment(payment) && !payments.find(orderId)) return undefined;
  const time = new Date(purchase.time);
  return isYounger(time.getTime(), LASTS) ? { ...purchase, time } : undefined;
}
