import type { SpentTicket, TicketRecord } from '../../contract/tickets';
import { fenOf } from '../../framework/runtime/money';
import { number, type Sent, text, whole } from '../../framework/server/sent';
import type { OpenedTickets } from './openedTickets';
import { ticketWord } from './ticketStates';

/** A row in a list of tickets: those of an order that still serve, or one that no longer does. */
export interface TicketEntry {
  name: string;
  /** Fen. */
  price: number;
  /** How many serve. */
  left: number;
  /** Why it no longer serves. */
  spent?: string;
  /** What a tap shows. */
  opens: OpenedTickets;
}

const NAME = '公交电子票';

export const readTicketRecord = (record: Sent<TicketRecord>): TicketEntry => ({
  name: NAME,
  price: fenOf(number(record.TICKET_PRICE)),
  left: Math.trunc(number(record.AVAILABLE_COUNT)),
  opens: { ORDER_NO: text(record.RECORD_NO) },
});

export const readSpentTicket = (ticket: Sent<SpentTicket>): TicketEntry => ({
  name: text(ticket.NAME) || NAME,
  price: fenOf(number(ticket.TICKET_PRICE)),
  left: 0,
  spent: ticketWord(whole(ticket.TICKET_STATE)),
  opens: { CNO: text(ticket.CNO) },
});
