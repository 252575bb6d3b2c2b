import type { SpentTicket, TicketRecord } from '../../contract/tickets';
import { fen, type Sent, text, whole } from '../../framework/server/sent';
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
  /** What else an older page leaves for the one with the codes. */
  beforeOpening?: () => void;
}

const NAME = '公交电子票';

export const readTicketRecord = (record: Sent<TicketRecord>): TicketEntry => ({
  name: NAME,
  price: fen(record.TICKET_PRICE),
  left: whole(record.AVAILABLE_COUNT, 0),
  opens: { ORDER_NO: text(record.RECORD_NO) },
});

export const readSpentTicket = (ticket: Sent<SpentTicket>): TicketEntry => ({
  name: text(ticket.NAME) || NAME,
  price: fen(ticket.TICKET_PRICE),
  left: 0,
  spent: ticketWord(whole(ticket.TICKET_STATE)),
  opens: { CNO: text(ticket.CNO) },
});
