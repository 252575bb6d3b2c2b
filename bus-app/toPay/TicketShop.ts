import { orderTickets, ticketGoods } from '../../contract/tickets';
import type { Ordered } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { priceText } from '../../framework/runtime/texts/money';
import { post } from '../../framework/server/post';
import type { TicketPurchase } from './BuyTicket';
import { readTicketKind, type TicketKind } from './TicketKind';

/** Who sells the tickets. */
export interface TicketShop {
  /** What is on sale; undefined when the question failed. */
  loadKinds(): Promise<TicketKind[] | undefined>;
  order(purchase: TicketPurchase): Promise<Ordered | undefined>;
  /** Hears that it was paid. */
  onPaid?(purchase: TicketPurchase): void;
  /** The page with tickets that no longer serve. */
  spentTickets: string;
}

export const ticketShop: TicketShop = {
  async loadKinds() {
    const goods = await post(ticketGoods, {}, { cancelPrevious: true });
    return goods && Object.values(goods.SKU_MAP ?? {}).map((sku) => readTicketKind(sku ?? {}));
  },
  order({ kind, quantity, payment }) {
    const form = { SKU_ID: kind.id, QUANTITY: quantity, PAYMENT: payment };
    return postOrder(orderTickets, form, { ordering: { price: priceText(kind.salePrice * quantity) } });
  },
  spentTickets: 'module=bus-app&page=toPay&_tv=true&_rv=true&usedstate=1',
};
