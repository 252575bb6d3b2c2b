/*
 * Shows ticket orders and pick-up codes as vouchers in the wallet, and redeems pick-up codes when
 * they are scanned. Lists show one voucher per order, built by voucher, while the two code answers
 * show one entry per ticket; both take their common fields from shared. Ticket states are reduced
 * to the wallet's three by walletState.
 */
import { TicketState } from '../../../contract/tickets';
import {
  AskedState,
  TicketTerm,
  ticketCodes,
  ticketList,
  type Voucher,
  voucherCodes,
  voucherList,
  WalletState,
} from '../../../contract/wallet';
import { shortYuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { timeText } from '../times';
import { ticketUsage } from './busTickets';
import type { TicketOrder } from './TicketOrder';

/**
 * One unused ticket makes the whole order usable; failing that, one used ticket makes it used. So
 * used, expired, expired gives used, and expired alone gives invalid. Callers pass states from
 * stateOf, because a stored state does not show expiry.
 */
const walletState = (states: TicketState[]): WalletState =>
  states.includes(TicketState.unused)
    ? WalletState.usable
    : states.includes(TicketState.used)
      ? WalletState.used
      : WalletState.invalid;

const pickUpUsage = ({ goods }: TicketOrder) =>
  `<p>到店出示二维码，店员扫码后即可领取${goods}。<br>每个码只能使用一次。</p>`;

/** The tickets of each order, as the wallet shows them. */
export const vouchers: CityPart = (city) => {
  // The price is that of one ticket, not of the order. The picture is drawn from the goods' text
  // up to its first space.
  const shared = ({ goods, price, time, end }: TicketOrder) => ({
    GOODS: `${goods}-${shortYuanText(price)}元`,
    PIC: picture(city, goods.split(' ')[0]!, 300, 200),
    USE_START: timeText(time),
    USE_END: timeText(end),
    GET_TIME: timeText(time),
  });
  const voucher = (order: TicketOrder): Voucher => ({
    ...shared(order),
    ORDER_NO: order.orderNo,
    // An order counts what is left of it, and once nothing is left, what there was.
    COUNT: order.usable(city.now()).length || order.tickets.length,
    STATE: walletState(order.tickets.map((ticket) => order.stateOf(ticket, city.now()))),
  });

  // Looks through pickUps only, while busTickets looks through ticketOrders only, so each handler
  // returns undefined for the other's codes.
  city.onCode((text) => {
    const found = city.residents.users
      .flatMap(({ pickUps }) => pickUps)
      .flatMap(({ tickets }) => tickets)
      .find(({ code }) => code === text);
    if (!found) return undefined;
    if (found.state !== TicketState.unused) return '此码已使用';
    // The object found is the stored one, so a second scan of the code meets the check above.
    found.state = TicketState.used;
    found.usedAt = city.now();
    return '请取货';
  });

  /** The orders as the wallet lists them, the newest first: those that serve, or the others. */
  const listed = (orders: TicketOrder[], state: string) =>
    orders
      .toSorted((one, other) => other.time.getTime() - one.time.getTime())
      .map(voucher)
      .filter((one) => (one.STATE === WalletState.usable) === (String(state) === AskedState.usable));

  // The first list joins two arrays, which is why listed sorts by time instead of reversing. The
  // second shows bus tickets alone.
  return [
    answerUser(voucherList, ({ STATE, ...asked }, { ticketOrders, pickUps }) =>
      listBody(listed([...ticketOrders, ...pickUps], STATE), asked),
    ),

    answerUser(ticketList, ({ STATE, ...asked }, { ticketOrders }) =>
      listBody(
        listed(ticketOrders, STATE).map((order) => ({ ...order, TYPE: TicketTerm.days })),
        asked,
      ),
    ),

    answerUser(ticketCodes, ({ ORDER_NO }, { ticketOrders, nickname }) => {
      const order = ticketOrders.find(({ orderNo }) => orderNo === ORDER_NO);
      if (!order) throw new Refusal('TKT100001', '没有找到这张票券');
      // Passing a single state to walletState gives each ticket its own state, independent of the
      // others in the order.
      const LIST = order.tickets.map((ticket) => ({
        ...shared(order),
        CNO: ticket.number,
        QRCODE_CNO: ticket.code,
        STATE: walletState([order.stateOf(ticket, city.now())]),
        USEAGE: ticketUsage,
        TYPE: TicketTerm.days,
        TRAVEL_PERSON: nickname,
        USE_TIME: ticket.usedAt ? timeText(ticket.usedAt) : '',
      }));
      return { LIST };
    }),

    answerUser(voucherCodes, ({ ORDER_NO }, { ticketOrders, pickUps }) => {
      // Only this user's orders are searched, so somebody else's number ends in the refusal. Which
      // of the two arrays holds the order later decides its usage text.
      const orders = [...ticketOrders, ...pickUps].filter(({ orderNo }) => orderNo === ORDER_NO);
      if (!orders.length) throw new Refusal('TKT100001', '没有找到这张票券');
      const LIST = orders.flatMap((order) =>
        order.tickets.map((ticket) => ({
          ...shared(order),
          CODE: ticket.number,
          QRCODE_CNO: ticket.code,
          STATE: walletState([order.stateOf(ticket, city.now())]),
          USEAGE: ticketOrders.includes(order) ? ticketUsage : pickUpUsage(order),
        })),
      );
      return { LIST };
    }),
  ];
};
