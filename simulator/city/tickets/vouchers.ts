import type { TicketState } from '../../../contract/tickets';
import { type Voucher, voucherCodes, voucherList, type WalletState } from '../../../contract/wallet';
import { shortYuanText } from '../../../framework/runtime/money';
import { answerUser, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { timeText } from '../times';
import { ticketUsage } from './busTickets';
import { type TicketOrder, UNUSED, USED } from './TicketOrder';

const walletState = (states: TicketState[]): WalletState =>
  states.includes(UNUSED) ? 1 : states.includes(USED) ? 3 : 2;

/** The tickets of each order, as the wallet shows them. */
export const vouchers: CityPart = (city) => {
  const shared = ({ price, time, end }: TicketOrder) => ({
    GOODS: `公交电子票-${shortYuanText(price)}元`,
    PIC: picture(city, '公交电子票', 300, 200),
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

  return [
    answerUser(voucherList, ({ STATE, ...asked }, { ticketOrders }) => {
      const all = ticketOrders.toReversed().map(voucher);
      return listBody(
        all.filter((one) => (one.STATE === 1) === (String(STATE) === '1')),
        asked,
      );
    }),

    answerUser(voucherCodes, ({ ORDER_NO }, { ticketOrders }) => {
      const order = ticketOrders.find(({ orderNo }) => orderNo === ORDER_NO);
      if (!order) throw new Refusal('TKT100001', '没有找到这张票券');
      const LIST = order.tickets.map((ticket) => ({
        ...shared(order),
        CODE: ticket.number,
        QRCODE_CNO: ticket.code,
        STATE: walletState([order.stateOf(ticket, city.now())]),
        USEAGE: ticketUsage,
      }));
      return { LIST };
    }),
  ];
};
