import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';
import type { KQPayType } from './payTypes';
import type { Ticket } from './tickets';

// Tickets for the bus, as older pages ask for them.

/** STATE as TICKET_STATE; 7 and more are invalid, too. */
export interface OlderTicket extends Omit<Ticket, 'TICKET_STATE'> {
  STATE: number;
  /** Yuan. */
  PRICE: number;
  /** Markup. */
  USEAGE: string;
}

/** There is one price. */
export const ticketPrice = apiCall<NoParameters, { PRICE: number }>('/bus/brt_ticket/price');

export const orderOlderTickets = changeCall<
  { QUANTITY: number; PAYMENT: KQPayType },
  { PAYMENT_STR: string; ORDER_ID: string }
>('/bus/ticket/ordering');

/** STATE 1 for those that can be used, "2" for the others. */
export const userTicketList = apiCall<PageParameters & { STATE: 1 | '2' }, ListBody<OlderTicket>>(
  '/user/brt/list',
);

/** The route is that of the bus that took it. */
export const olderTicketState = apiCall<
  { CNO: string },
  { STATE: number; ROUTE_ID: string; ROUTE_NAME: string }
>('/user/ticket/state');
