import type { TicketCalls } from '../../../bus-app/TicketDetails/ticketCalls';
import { type OlderTicket, olderTicketState } from '../../../contract/olderTickets';
import { type Ticket, TicketState } from '../../../contract/tickets';
import { type HeldTicket, ticketCodes } from '../../../contract/wallet';
import { openedOlderTicket, stateOfOlder } from '../../../domain/tickets/olderTicket';
import { fire } from '../../../framework/runtime/eventBus';
import { RecordEvent } from '../../../framework/runtime/events';
import { timeText } from '../../../framework/runtime/texts/serverTime';
import { post } from '../../../framework/server/post';
import { list, type Sent, type SentList, text } from '../../../framework/server/sent';

const asToday = ({ STATE, ...sent }: Sent<OlderTicket | HeldTicket>) => ({
  ...sent,
  TICKET_STATE: stateOfOlder(STATE) as TicketState,
});

/** Numbers of the tickets that still serve. */
const usable = new Set<string>();

/** Older servers send all tickets at once, and of each only what has become of it. */
export const olderTicketCalls: TicketCalls = {
  everyMs: 1000,
  showsSpent: true,
  async ofOrder(orderNo, page, options) {
    if (page > 1) return { AVAILABLE_COUNT: usable.size };
    const body = await post(ticketCodes, { ORDER_NO: orderNo }, options);
    if (!body) return undefined;
    const tickets = list(body.LIST).map(asToday);
    usable.clear();
    for (const { CNO, TICKET_STATE } of tickets)
      if (TICKET_STATE === TicketState.unused) usable.add(text(CNO));
    return {
      LIST: tickets as SentList<Ticket>,
      AVAILABLE_COUNT: usable.size,
      USEAGE: tickets.find(({ USEAGE }) => USEAGE)?.USEAGE,
    };
  },
  async single() {
    return asToday(openedOlderTicket.openedFor() ?? {});
  },
  async state(CNO, options) {
    const body = await post(olderTicketState, { CNO }, options);
    if (!body) return undefined;
    const TICKET_STATE = stateOfOlder(body.STATE) as TicketState;
    if (TICKET_STATE !== TicketState.unused) usable.delete(CNO);
    if (TICKET_STATE !== TicketState.used) return { TICKET_STATE, AVAILABLE_COUNT: usable.size };
    const line = { LINE_ID: text(body.ROUTE_ID), LINE_NAME: text(body.ROUTE_NAME) };
    fire(new RecordEvent('bus_ticket_payments_success', line));
    const USE_TIME = timeText(new Date(), 'yyyy-MM-dd HH:mm:ss');
    return { TICKET_STATE, USE_TIME, AVAILABLE_COUNT: usable.size };
  },
};
