import { loadModule } from '../../framework/page/moduleLoader';
import { handOver } from '../../framework/runtime/store/handOver';
import { text } from '../../framework/server/sent';

/** What the page with the codes shows: the tickets of an order, or a single one by its number. */
export type OpenedTickets = { ORDER_NO: string } | { CNO: string };

const openedTickets = handOver<OpenedTickets>('TICKET', 'user', ({ ORDER_NO, CNO }) => {
  if (text(ORDER_NO)) return { ORDER_NO: text(ORDER_NO) };
  return text(CNO) ? { CNO: text(CNO) } : undefined;
});

export function openTickets(tickets: OpenedTickets): void {
  openedTickets.leave(tickets);
  loadModule('module=bus-app&page=TicketDetails&_tv=true');
}

/** Shows the tickets of an order. The address says of which, so that the page can be loaded anew. */
export function openOrderTickets(orderNo: string): void {
  openedTickets.forget();
  loadModule(`module=bus-app&page=TicketDetails&ORDER_NO=${encodeURIComponent(orderNo)}`);
}

/** What the page was opened for. Its address counts when no other page has left anything. */
export function takeOpenedTickets(): OpenedTickets | undefined {
  const ORDER_NO = new URLSearchParams(location.search).get('ORDER_NO');
  return openedTickets.takeOpenedFor() ?? (ORDER_NO ? { ORDER_NO } : undefined);
}
