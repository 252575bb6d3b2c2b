/*
 * Sells bus tickets, shows them to their owners and marks them used when a reader scans their
 * codes. On set-up it gives one resident a history of past tickets with matching finished orders.
 * Later purchases go through sellTickets, which appends to the same ticketOrders once they are
 * paid. Answers and the code handler read those arrays afresh and take the state from stateOf with
 * the city's clock, so expiry needs no stored change.
 */
import { OrderState } from '../../../contract/orders';
import {
  orderTickets,
  recordTickets,
  spentTicketList,
  type Ticket,
  TicketState,
  ticketGoods,
  ticketRecordList,
  ticketState,
} from '../../../contract/tickets';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { CityOrder } from '../orders/CityOrder';
import { listBody, pageOf } from '../pageOf';
import { wang } from '../Residents';
import { timeText } from '../times';
import { pastTickets } from './pastTickets';
import { kinds, sellTickets, ticketForm } from './sellTickets';
import type { BusTicket, TicketOrder } from './TicketOrder';

/** What a reader says of a ticket that it does not take. */
const refused: Partial<Record<number, string>> = {
  [TicketState.frozen]: '此票已冻结',
  [TicketState.used]: '此票已使用',
  [TicketState.expired]: '此票已过期',
};

/**
 * The 90 days named here must agree with VALID_DAYS in TicketOrder. Older pages and the wallet
 * show this text too.
 */
export const ticketUsage =
  '<div>上车时打开二维码，对准扫码机即可，<b>一票一人</b>。</div>' +
  '<ul><li>可乘普通公交和快速公交</li><li>购买后90天内有效</li></ul>' +
  '<table width="710"><tr><td width="355">退票</td><td width="355">未使用的可退</td></tr><tr><td>改签</td><td>不需要</td></tr></table>';

/** Sells tickets for the bus, and takes each once. */
export const busTickets: CityPart = (city) => {
  const sell = sellTickets(city);
  // The resident must exist when the part is set up, or this destructuring throws. Past tickets
  // arrive oldest first, which keeps the arrays in the order that toReversed relies on.
  const { ticketOrders, orders } = city.residents.withPhone(wang.phone)!;
  for (const past of pastTickets(city.now())) {
    ticketOrders.push(past);
    const order = new CityOrder(
      ticketForm(past.price, past.price, past.tickets.length),
      past.time,
      past.orderNo,
    );
    // The tickets were pushed above, so this order is simply marked as done and needs no payment
    // to deliver them.
    order.state = OrderState.done;
    orders.push(order);
  }

  // TICKET_STATE is worked out on each call: an unused ticket past its end reads as expired here
  // although its stored state is still unused.
  const body = (order: TicketOrder, ticket: BusTicket): Ticket => ({
    CNO: ticket.number,
    QRCODE_CNO: ticket.code,
    TICKET_STATE: order.stateOf(ticket, city.now()),
    GET_TIME: timeText(order.time),
    USE_TIME: ticket.usedAt ? timeText(ticket.usedAt) : '',
  });
  /** The orders and tickets that fit, the newest first. */
  const ticketsOf = ({ ticketOrders }: CityUser, fits: (ticket: BusTicket, order: TicketOrder) => boolean) =>
    ticketOrders
      .toReversed()
      .flatMap((order) =>
        order.tickets.flatMap((ticket) => (fits(ticket, order) ? [{ order, ticket }] : [])),
      );

  // Spent means anything but unused, so it takes in expired, frozen and refunding tickets as well
  // as used ones.
  const spentOf = (user: CityUser) =>
    ticketsOf(user, (ticket, order) => order.stateOf(ticket, city.now()) !== TicketState.unused);

  // A reader knows only the code, so the tickets of all users are searched. An unknown code gives
  // undefined, which leaves it to be told apart from a refusal. The ticket found is the stored
  // object itself, so setting its state here makes the next scan answer that it is used.
  city.onCode((text) => {
    const [found] = city.residents.users.flatMap((user) => ticketsOf(user, ({ code }) => code === text));
    if (!found) return undefined;
    const { order, ticket } = found;
    const state = order.stateOf(ticket, city.now());
    // States without a text of their own in the table get the general one.
    if (state !== TicketState.unused) return refused[state] ?? '此票已失效';
    ticket.state = TicketState.used;
    ticket.usedAt = city.now();
    return '请上车，已使用一张电子票';
  });

  // Prices are kept in fen and leave in yuan: 270 becomes 2.7.
  return [
    answerUser(ticketGoods, () => ({
      SKU_MAP: Object.fromEntries(
        kinds.map(({ skuId, listPrice, price }) => [
          skuId,
          { skuid: skuId, list_price: listPrice / 100, sale_price: price / 100 },
        ]),
      ),
    })),

    answerUser(orderTickets, ({ SKU_ID, QUANTITY, PAYMENT }, user) => sell(user, SKU_ID, QUANTITY, PAYMENT)),

    answerUser(ticketRecordList, (asked, { ticketOrders }) => {
      // Orders with nothing left drop out below, since a count of 0 is falsy. Of the past orders
      // only the one bought a day ago stays, with 2 of its 3 tickets.
      const records = ticketOrders.toReversed().map((order) => ({
        RECORD_NO: order.orderNo,
        TICKET_PRICE: order.price / 100,
        AVAILABLE_COUNT: order.usable(city.now()).length,
      }));
      return listBody(
        records.filter(({ AVAILABLE_COUNT }) => AVAILABLE_COUNT),
        asked,
      );
    }),

    answerUser(spentTicketList, (asked, user) => {
      return listBody(
        spentOf(user).map(({ order, ticket }) => ({
          CNO: ticket.number,
          NAME: '公交电子票',
          TICKET_PRICE: order.price / 100,
          TICKET_STATE: order.stateOf(ticket, city.now()),
        })),
        asked,
      );
    }),

    answerUser(recordTickets, ({ RECORD_NO, ...asked }, { ticketOrders }) => {
      const order = ticketOrders.find((one) => one.orderNo === RECORD_NO);
      if (!order) throw new Refusal('BRT100003', '没有找到这次购票');
      // Only usable tickets are listed, so a scanned one disappears from LIST, while the order
      // itself can still be asked for.
      const usable = order.usable(city.now());
      const lastUse = order.tickets.findLast(({ usedAt }) => usedAt)?.usedAt;
      return {
        AVAILABLE_COUNT: usable.length,
        RECORD_STATE: order.tickets.some(({ state }) => state === TicketState.refunding)
          ? TicketState.refunding
          : 1,
        GET_TIME: timeText(order.time),
        USE_TIME: lastUse ? timeText(lastUse) : '',
        USEAGE: ticketUsage,
        LIST: pageOf(usable, asked).map((ticket) => body(order, ticket)),
      };
    }),

    answerUser(ticketState, ({ CNO }, user) => {
      // Looks up the printed number, not the code that readers scan, and only among the user's own
      // tickets.
      const [found] = ticketsOf(user, ({ number }) => number === CNO);
      if (!found) throw new Refusal('BRT100004', '没有找到这张票');
      const { order, ticket } = found;
      return {
        ...body(order, ticket),
        AVAILABLE_COUNT: order.usable(city.now()).length,
        USEAGE: ticketUsage,
      };
    }),
  ];
};
