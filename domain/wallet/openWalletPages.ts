import { goToPlace } from '../../framework/page/moduleLoader';
import { openFor } from '../../framework/page/openFor';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { TicketDetailPlace } from '../places/cityPlaces';

// The detail of what is in the wallet, and the entries that say of what.

/** Whether the page in front is about what no longer serves. Its address says so, wherever in it. */
export const isSpentWallet = (): boolean => location.href.includes('state=2');

/** The order whose codes are shown. */
const shownOrder = textHandOver('askfjashgnmhuieng', 'user');
/** The list that it was opened from, for pages that tell them apart: "2" for what no longer serves, else "1". */
const shownState = textHandOver('fctrhtrwqawd234fr', 'user');
/** A coupon or an order as a query, "type=0&state=1&CNO=..." or "type=1&state=1&ORDER_NO=..."; it comes first. */
const shownItem = textHandOver('walletitem', 'user');

/** Shows the codes that came with an order. */
export function openTicketDetail(orderNo: string): void {
  shownItem.forget();
  shownState.leave(isSpentWallet() ? '2' : '1');
  shownOrder.leave(orderNo);
  goToPlace(TicketDetailPlace);
}

/** What is told apart in the wallet of the login page. */
export const COUPON = '0';
export const TICKET = '1';
export const CODE = '2';

const openItem = (type: string, asked: { CNO: string } | { ORDER_NO: string }) =>
  openFor(
    shownItem,
    String(new URLSearchParams({ type, state: isSpentWallet() ? '2' : '1', ...asked })),
    TicketDetailPlace,
  );

export const openCouponDetail = (CNO: string): void => openItem(COUPON, { CNO });

/** Shows tickets that came with an order and name who rides with them. */
export const openHeldTickets = (ORDER_NO: string): void => openItem(TICKET, { ORDER_NO });

/** As openTicketDetail, for the wallet of the login page. */
export const openHeldCodes = (ORDER_NO: string): void => openItem(CODE, { ORDER_NO });

/**
 * What the detail page was opened for; with its type when the wallet of the login page has opened it. An order in its own
 * address goes before all that was left.
 */
export function readShownItem(): { couponNo?: string; orderNo?: string; type?: string } {
  const orderNo = new URLSearchParams(location.search).getAll('ORDER_NO').pop();
  if (orderNo) return { orderNo };
  const item = new URLSearchParams(shownItem.openedFor());
  return {
    couponNo: item.get('CNO') ?? undefined,
    orderNo: item.get('ORDER_NO') ?? shownOrder.openedFor(),
    type: item.get('type') ?? undefined,
  };
}
