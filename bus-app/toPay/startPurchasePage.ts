import { html } from 'lit';
import { appPlaces } from '../../domain/places/appPlaces';
import { withValues } from '../../framework/runtime/withValues';
import '../../domain/tickets/ETicket';
import type { TicketEntry } from '../../domain/tickets/TicketEntry';
import { ticketHost } from '../../domain/tickets/ticketHost';
import { startPage } from '../../framework/page/startPage';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import { ListPage, listDriver } from '../../framework/widgets/lists/startListPage';
import { BuyTicket } from './BuyTicket';
import { BuyTicketBizDriver } from './BuyTicketBizDriver';
import type { TicketShop } from './TicketShop';

const sumOfLeft = (entries: readonly TicketEntry[]): number =>
  entries.reduce((sum, { left }) => sum + left, 0);

/**
 * Starts the page that sells tickets, with those that the user has below. `count` says how many these are, by the entries
 * that have come and the number of all.
 */
export function startPurchasePage(
  seller: TicketShop,
  loadPage: PageProvider<TicketEntry>,
  count: (entries: readonly TicketEntry[], total: number) => number = sumOfLeft,
): void {
  const shop = new BuyTicket();
  const view = new ListPage<TicketEntry>();
  withValues(view, {
    look: 'cards',
    above: shop,
    empty: '没有可用的电子票',
    row: (entry: TicketEntry) => html`<e-ticket .entry=${entry}></e-ticket>`,
    loadPage,
  });
  view.addEventListener('rows-change', () => {
    const { isKnown, items, total } = view.list;
    shop.left = isKnown ? count(items, total) : undefined;
  });
  startPage({
    view,
    driver: new BuyTicketBizDriver(shop, seller, listDriver(view, true)),
    places: appPlaces,
    host: ticketHost,
  });
}
