import { goToPlace } from '../../framework/page/moduleLoader';
import { openFor } from '../../framework/page/openFor';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { leavePopCount } from '../comments/openCommentPages';
import { leaveOrder, type OrderHandOver } from '../orders/openOrderDetail';
import { PayFailPlace, PaySuccessPlace, ReceiveSuccessPlace, RefundSuccessPlace } from '../places/shopPlaces';
import { unsure } from './unsure';

// The results of the shop. Each opener leaves all that its page reads: what lies there may be of another order.

/** Tells of an order that was paid; of one whose payment is unknown, once the city has been asked. */
export function openPaySuccess(order: OrderHandOver, outcome: 'paid' | 'unknown' = 'paid'): void {
  leaveOrder(order);
  goToPlace(outcome === 'unknown' ? unsure(PaySuccessPlace) : PaySuccessPlace);
}

/** Tells that an order waits for its payment. */
export function openPayFail(order: OrderHandOver): void {
  leaveOrder(order);
  goToPlace(PayFailPlace);
}

/** Tells that goods have arrived. A comment from there closes the given number of pages, and the result itself. */
export function openReceiveResult(order: OrderHandOver, pagesToClose: number): void {
  leaveOrder(order);
  leavePopCount(pagesToClose);
  goToPlace(ReceiveSuccessPlace);
}

/** The refund that the next page is about. */
export const shownRefund = textHandOver('reljfknsoqlrefundid', 'user');

export const openRefundSuccess = (refundId: string) => openFor(shownRefund, refundId, RefundSuccessPlace);
