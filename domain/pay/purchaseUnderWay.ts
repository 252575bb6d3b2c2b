import type { KQPayType } from '../../contract/payTypes';
import { isPaidByPhone } from '../../framework/runtime/phone/payment';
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

/** A page that comes back later than this has nothing more to tell. */
const LASTS = 30 * 60_000;
/** Nobody can pay an order for longer. */
const OPEN_FOR = 30 * 24 * 3600_000;
/** A payment that the phone has not told of reaches the city within this time. */
const ARRIVES_WITHIN = 60_000;

const isYounger = (time: number, ms: number) => Date.now() - time < ms;

/** Notes how far the page is, before the next step begins; undefined at the end. */
export const notePurchase = (purchase?: Purchase): void =>
  purchaseNote.keep(purchase ? JSON.stringify(purchase) : '');

/**
 * How far an order is: the city has taken it, the phone is asked to pay it, the phone has not said whether it has, it is
 * paid. So are orders that beans or a card have paid.
 */
type Progress = 'ordered' | 'asked' | 'unsure' | 'paid';

/** All orders that this phone has had an answer about. They outlive a session that ends: the user comes back to them. */
const orders = recentNotes<{ progress: Progress }>('orders', OPEN_FOR);

export const noteOrder = (orderId: string, progress: Progress): void => orders.note(orderId, { progress });

export const isKnownOrder = (orderId: string): boolean => Boolean(orders.find(orderId));

/** Whether the phone may have paid an order, although the city has not heard of it yet. */
export function mayBePaid(orderId: string): boolean {
  const { progress, time = 0 } = orders.find(orderId) ?? {};
  // Its page was closed, or loaded anew, while the phone paid. Whoever asks this has come back from there.
  if (progress === 'asked') noteOrder(orderId, 'unsure');
  return (
    progress === 'asked' || progress === 'paid' || (progress === 'unsure' && isYounger(time, ARRIVES_WITHIN))
  );
}

/** The purchase in the middle of which the phone has loaded this page anew, once. */
export function interruptedPurchase(): Purchase | undefined {
  const stored = purchaseNote.read();
  if (!stored) return undefined;
  notePurchase();
  const purchase: Purchase = JSON.parse(stored);
  const { orderId, payment } = purchase;
  // The city was still preparing the payment: the phone was never asked to pay.
  const { progress = 'ordered' } = orders.find(orderId) ?? {};
  if (orderId && isPaidByPhone(payment) && progress === 'ordered') return undefined;
  const time = new Date(purchase.time);
  return isYounger(time.getTime(), LASTS) ? { ...purchase, time } : undefined;
}
