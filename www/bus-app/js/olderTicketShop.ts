import type { TicketPurchase } from '../../../bus-app/toPay/BuyTicket';
import type { TicketShop } from '../../../bus-app/toPay/TicketShop';
import { orderOlderTickets, ticketPrice } from '../../../contract/olderTickets';
import { postOrder } from '../../../domain/pay/postOrder';
import { fire } from '../../../framework/runtime/eventBus';
import { RecordEvent } from '../../../framework/runtime/events';
import { post } from '../../../framework/server/post';
import { fen } from '../../../framework/server/sent';

const record = (eventId: string, { quantity, payment }: TicketPurchase) =>
  fire(
    new RecordEvent(eventId, {
      COUNT: String(quantity),
      PAYMENT: payment === 'ALIPAY' ? '支付宝' : '微信',
    }),
  );

/** Sells tickets of one price. */
export const olderTicketShop: TicketShop = {
  async loadKinds() {
    const sent = await post(ticketPrice, {}, { cancelPrevious: true });
    if (!sent) return undefined;
    const price = fen(sent.PRICE, Number.NaN);
    return [{ id: '', price, salePrice: price }];
  },
  order(purchase) {
    const { quantity, payment } = purchase;
    record('bus_ticket_pay', purchase);
    return postOrder(orderOlderTickets, { QUANTITY: quantity, PAYMENT: payment });
  },
  onPaid: (purchase) => record('bus_ticket_pay_success', purchase),
  spentTickets: 'module=bus-app&page=Ticket&_rv=true',
};
