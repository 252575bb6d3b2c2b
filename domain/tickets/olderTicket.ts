import type { OlderTicket } from '../../contract/olderTickets';
import { TicketState } from '../../contract/tickets';
import { handOver } from '../../framework/runtime/store/handOver';
import { type Sent, whole } from '../../framework/server/sent';
import { readSpentTicket, type TicketEntry } from './TicketEntry';

/** The ticket that an older page with codes shows, as the city sent it. */
export const openedOlderTicket = handOver<Sent<OlderTicket>>('Ticket_details', 'user', (record) => record);

/** The "TICKET_STATE" of today's pages for the "STATE" of the older ones. */
export const stateOfOlder = (state: unknown): number =>
  whole(state) > TicketState.refunded ? TicketState.invalid : whole(state);

export function readOlderTicket(sent: Sent<OlderTicket>): TicketEntry {
  const state = stateOfOlder(sent.STATE);
  const entry = readSpentTicket({ CNO: sent.CNO, TICKET_PRICE: sent.PRICE, TICKET_STATE: state });
  return {
    ...entry,
    ...(state === TicketState.unused && { left: 1, spent: undefined }),
    beforeOpening: () => openedOlderTicket.leave(sent),
  };
}
