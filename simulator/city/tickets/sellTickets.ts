/*
 * Defines the kinds of bus tickets and takes orders for them. The function from sellTickets checks
 * the request, builds a form with ticketForm and hands it to place with an onPaid callback.
 * Tickets are created only in that callback.
 */
import { GoodsType } from '../../../contract/goods';
import type { KQPayType } from '../../../contract/payTypes';
import { shortYuanText } from '../../../framework/runtime/texts/money';
import { type City, type CityUser, Refusal } from '../answer';
import type { CityOrder, OrderForm } from '../orders/CityOrder';
import { ordering } from '../orders/ordering';
import { serviceForm } from '../orders/serviceForm';
import { TicketOrder } from './TicketOrder';

/** What can be bought. Prices in fen. */
export const kinds = [
  { skuId: '730150', listPrice: 1_50, price: 1_50 },
  { skuId: '730200', listPrice: 2_00, price: 2_00 },
  { skuId: '730300', listPrice: 3_00, price: 2_70 },
];
const MOST = 99;

export const ticketForm = (price: number, listPrice: number, quantity: number, skuId = ''): OrderForm =>
  serviceForm(GoodsType.busTickets, '公交电子票', 'Ticket', price, {
    skuId,
    listPrice,
    quantity,
    propsName: `${shortYuanText(listPrice)}元`,
  });

/** Takes orders for tickets, which come when they are paid. */
export function sellTickets(city: City) {
  const { place } = ordering(city);
  return (user: CityUser, skuId: string, quantity: number, payment: KQPayType) => {
    const kind = kinds.find((one) => one.skuId === skuId);
    if (!kind) throw new Refusal('BRT100001', '请选择票价');
    // Text such as "3", fractions such as 1.5 and a missing quantity all fail isInteger.
    if (!Number.isInteger(quantity) || quantity < 1 || quantity > MOST)
      throw new Refusal('BRT100002', `一次可购买1至${MOST}张`);
    const form = ticketForm(kind.price, kind.listPrice, quantity, skuId);
    // The ticket order takes over the order's id, so both can be found by one number. It keeps the
    // list price: a 730300 ticket sells for 270 fen but shows 300. Its time is that of the
    // payment, from which the validity runs.
    const onPaid = ({ id }: CityOrder) =>
      user.ticketOrders.push(new TicketOrder(id, kind.listPrice, city.now(), quantity));
    return place(user, { ...form, onPaid }, payment);
  };
}
