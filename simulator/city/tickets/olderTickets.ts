/*
 * Serves older pages from the same ticketOrders that the newer ones use, so a ticket bought
 * through either shows up in both. Buying goes through sellTickets with one fixed kind, and the
 * list and the state answers both start from all, which flattens a user's orders into tickets.
 */
import {
  type OlderTicket,
  olderTicketState,
  orderOlderTickets,
  ticketPrice,
  userTicketList,
} from '../../../contract/olderTickets';
import { TicketState } from '../../../contract/tickets';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { timeText } from '../times';
import { ticketUsage } from './busTickets';
import { kinds, sellTickets } from './sellTickets';
import type { TicketOrder } from './TicketOrder';

/** Older pages know one kind of tickets. */
const kind = kinds[1]!;

/** Sells and shows tickets for the bus to older pages. */
export const olderTickets: CityPart = (city) => {
  const sell = sellTickets(city);
  // PRICE is that of one ticket in yuan, so an order at 200 fen gives 2 for each of its tickets.
  const ticketsOf = (order: TicketOrder): OlderTicket[] =>
    order.tickets.map((ticket) => ({
      CNO: ticket.number,
      QRCODE_CNO: ticket.code,
      STATE: order.stateOf(ticket, city.now()),
      PRICE: order.price / 100,
      GET_TIME: timeText(order.time),
      USE_TIME: ticket.usedAt ? timeText(ticket.usedAt) : '',
      USEAGE: ticketUsage,
    }));
  // Orders come newest first, but tickets within an order keep their own order.
  const all = ({ ticketOrders }: CityUser) => ticketOrders.toReversed().flatMap(ticketsOf);

  return [
    answerUser(ticketPrice, () => ({ PRICE: kind.price / 100 })),

    answerUser(orderOlderTickets, ({ QUANTITY, PAYMENT }, user) => sell(user, kind.skuId, QUANTITY, PAYMENT)),

    answerUser(userTicketList, ({ STATE, ...asked }, user) =>
      listBody(
        all(user).filter((ticket) => (ticket.STATE === TicketState.unused) === (String(STATE) === '1')),
        asked,
      ),
    ),

    answerUser(olderTicketState, ({ CNO }, user) => {
      // A ticket of another user is refused like an unknown one.
      const ticket = all(user).find((one) => one.CNO === CNO);
      if (!ticket) throw new Refusal('BRT100004', '没有找到这张票');
      return { STATE: ticket.STATE, ROUTE_ID: '3', ROUTE_NAME: '3路' };
    }),
  ];
};
