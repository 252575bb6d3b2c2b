import { recordTickets, ticketState } from '../../contract/tickets';
import { type CallOptions, post } from '../../framework/server/post';

export const PAGE_SIZE = 10;

/** How the city is asked for tickets. */
export const ticketCalls = {
  /** How often it is asked what has become of the ticket on top, in milliseconds. */
  everyMs: 3000,
  /** Whether tickets of an order are shown, too, that no longer serve. */
  showsSpent: false,
  ofOrder: (orderNo: string, page: number, options?: CallOptions) =>
    post(recordTickets, { RECORD_NO: orderNo, PAGE_INDEX: page, PAGE_CAPACITY: PAGE_SIZE }, options),
  single: (CNO: string) => post(ticketState, { CNO }),
  state: (CNO: string, options?: CallOptions) => post(ticketState, { CNO }, options),
};

export type TicketCalls = typeof ticketCalls;
