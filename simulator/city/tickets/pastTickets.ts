import { TicketState } from '../../../contract/tickets';
import { orderNo } from '../orderNo';
import { TicketOrder } from './TicketOrder';

/** Days since they were bought, price in fen and what became of each ticket, the oldest first. */
const past: [number, number, TicketState[]][] = [
  [100, 2_00, [1, 1]],
  [60, 2_00, [3, 3, 3, 3, 3, 3]],
  [45, 1_50, [5]],
  [40, 2_00, [2, 0]],
  [25, 3_00, [6, 6]],
  [3, 1_50, [-1]],
  [1, 2_00, [3, 1, 1]],
];

const HOUR = 3600_000;

/** Tickets in every state that they can have. */
export const pastTickets = (now: Date): TicketOrder[] =>
  past.map(([days, price, states]) => {
    const time = new Date(now.getTime() - days * 24 * HOUR);
    const order = new TicketOrder(orderNo(time), price, time, states.length);
    for (const [index, state] of states.entries()) {
      const ticket = order.tickets[index]!;
      ticket.state = state;
      if (state === TicketState.used) ticket.usedAt = new Date(time.getTime() + (index + 1) * 5 * HOUR);
    }
    return order;
  });
