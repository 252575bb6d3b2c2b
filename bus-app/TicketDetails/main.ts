import { html } from 'lit';
import { appPlaces } from '../../domain/places/appPlaces';
import { takeOpenedTickets } from '../../domain/tickets/openedTickets';
import { setTicketManners } from '../../domain/tickets/setTicketManners';
import { ticketHost } from '../../domain/tickets/ticketHost';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { TicketDeck } from './TicketDeck';
import './TicketDetailsView';

setTicketManners(6000);

const deck = new TicketDeck(takeOpenedTickets(), () => page.list.redrawRows());

const page = startDetailPage({
  load: () => deck.load(),
  show: ({ tickets, left, usage }) => html`<ticket-details-view
    style="overflow: visible; background: none"
    .actions=${deck}
    .tickets=${tickets}
    .left=${left}
    .usage=${usage}
  ></ticket-details-view>`,
  empty: '没有可用的电子车票',
  // The ticket on top is followed while it serves.
  refreshOnResume: false,
  places: appPlaces,
  host: ticketHost,
  dropRepeatedAddress: true,
});
