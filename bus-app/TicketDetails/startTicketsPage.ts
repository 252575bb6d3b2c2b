import { html } from 'lit';
import { appPlaces } from '../../domain/places/appPlaces';
import type { OpenedTickets } from '../../domain/tickets/openedTickets';
import { ticketHost } from '../../domain/tickets/ticketHost';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { TicketDeck } from './TicketDeck';
import './TicketDetailsView';
import { type TicketCalls, ticketCalls } from './ticketCalls';

/** Starts the page with the codes of tickets. `afterRide` stands where a reader has taken one. */
export function startTicketsPage(
  opened: OpenedTickets | undefined,
  calls: TicketCalls = ticketCalls,
  afterRide?: unknown,
): void {
  const deck = new TicketDeck(opened, () => page.list.redrawRows(), calls);
  const page = startDetailPage({
    load: () => deck.load(),
    show: ({ tickets, left, usage }) => html`<ticket-details-view
      style="overflow: visible; background: none"
      .actions=${deck}
      .tickets=${tickets}
      .left=${left}
      .usage=${usage}
      .afterRide=${afterRide}
    ></ticket-details-view>`,
    empty: '没有可用的电子车票',
    // The ticket on top is followed while it serves.
    refreshOnResume: false,
    places: appPlaces,
    host: ticketHost,
  });
}
