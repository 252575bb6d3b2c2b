import type { KQPayType } from '../../contract/payTypes';
import { handOver } from '../../framework/runtime/store/handOver';
import { number, text } from '../../framework/server/sent';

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

const thisPage = () => location.pathname + location.search;

interface Noted extends Purchase {
  page: string;
  /** The phone has paid, or has not said so. */
  isOver: boolean;
}

const noted = handOver<Noted>('purchaseUnderWay', 'user', (stored) => ({
  page: text(stored.page),
  isOver: stored.isOver === true,
  orderId: text(stored.orderId),
  payment: text(stored.payment) as KQPayType,
  fee: number(stored.fee),
  time: new Date(text(stored.time)),
}));

const isYounger = ({ time }: Purchase, ms: number) => Date.now() - time.getTime() < ms;

/** Notes how far the page is, before the next step begins. */
export const notePurchase = (purchase: Purchase, isOver = false): void =>
  noted.leave({ ...purchase, isOver, page: thisPage() });

/** It has ended, or somebody begins another. What may be paid stays noted for its time. */
export function forgetPurchase(): void {
  if (!noted.read()?.isOver) noted.forget();
}

/**
 * A page was loaded anew in the middle of a purchase, or closed. What the phone may have paid counts as over, and is not
 * paid again at once. Gives whether it was confirmed not too long ago.
 */
function endInterrupted(purchase: Purchase): boolean {
  if (purchase.orderId) notePurchase({ ...purchase, time: new Date() }, true);
  else forgetPurchase();
  return isYounger(purchase, LASTS);
}

/** The purchase in the middle of which this page was loaded anew, once. */
export function interruptedPurchase(): Purchase | undefined {
  const purchase = noted.read();
  if (!purchase || purchase.isOver || purchase.page !== thisPage()) return undefined;
  return endInterrupted(purchase) ? purchase : undefined;
}

/** Whether an order may have been paid just now, although the city has not heard of it yet. */
export function mayBePaid(orderId: string): boolean {
  const purchase = noted.read();
  if (purchase?.orderId !== orderId) return false;
  return purchase.isOver ? isYounger(purchase, ARRIVES_WITHIN) : endInterrupted(purchase);
}
