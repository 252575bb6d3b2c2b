import { CardState } from '../../../contract/cards';
import { GoodsType } from '../../../contract/goods';
import { OrderState, OrderType, STAFF_CARD_REFUSED } from '../../../contract/orders';
import { type KQPayType, PayMode } from '../../../contract/payTypes';
import { TradeType } from '../../../contract/trades';
import { type City, type CityUser, Refusal } from '../answer';
import type { PhoneCard } from '../cards/PhoneCard';
import { payments } from '../payments';
import { CityOrder, isTakenBack, type OrderedGoods, type OrderForm } from './CityOrder';
import { carriers } from './parcels';

export const MINUTES_TO_PAY = 30;
export const DAYS_TO_RECEIVE = 7;
const HOUR = 3600_000;
const DAY = 24 * HOUR;

export const giveBack = ({ sku, quantity }: OrderedGoods): void => {
  if (sku) sku.stock += quantity;
};

/** An order that nobody has paid comes to nothing. */
export function closeUnpaid(order: CityOrder): void {
  if (order.state !== OrderState.unpaid) return;
  order.state = OrderState.closed;
  order.goods.forEach(giveBack);
  order.form.onClosed?.();
}

export function receive(order: CityOrder, time: Date): void {
  if (order.state !== OrderState.sent) return;
  order.state = OrderState.toBeCommented;
  order.receivedAt = time;
}

function staffCard({ cards }: CityUser, order: CityOrder): PhoneCard {
  const card = cards.find(({ kind, state }) => kind === 'zdk_staffcard' && state === CardState.open);
  if (!card || !order.form.isForStaff || card.balance < order.fee)
    throw new Refusal(STAFF_CARD_REFUSED, '员工卡无法使用');
  return card;
}

/** Takes orders of every kind, lets them be paid once, and sends what has to be sent. */
export function ordering(city: City) {
  const preparePayment = payments(city);

  /** Gives an order to the carrier. Who does not confirm its receipt has received it after a week. */
  const dispatch = (order: CityOrder, time = city.now()) => {
    order.parcel = { number: `HL${order.id.slice(-10)}`, carrier: carriers[0], time };
    city.at(new Date(time.getTime() + DAYS_TO_RECEIVE * DAY), () => receive(order, city.now()));
  };

  /** Nothing is sent while all the money is asked back. */
  const send = (order: CityOrder): void => {
    if (order.state !== OrderState.toBeSent) return;
    if (order.goods.every(isTakenBack)) {
      city.later(1, () => send(order));
      return;
    }
    order.state = OrderState.sent;
    dispatch(order);
  };

  // Money for an order that has closed, or was paid before, goes back by itself.
  const paid = (order: CityOrder, payment: KQPayType) => {
    if (order.state !== OrderState.unpaid) return;
    const isSent = order.form.stype === GoodsType.toAddress;
    order.state = isSent ? OrderState.toBeSent : OrderState.done;
    order.payment = payment;
    order.form.onPaid?.(order);
    if (isSent && order.type !== OrderType.draw) city.later(1, () => send(order));
  };

  /** Charges staff card or beans at once; else returns the text that the pay service takes, if there is something to pay. */
  const pay = (user: CityUser, order: CityOrder, payment: KQPayType): string => {
    if (order.state !== OrderState.unpaid) throw new Refusal('ORDER10002', '订单已支付或已关闭');
    const { id, fee, goods } = order;
    const subject = goods[0]!.name;
    const time = city.now();
    if ((payment === 'POINTS') !== (order.payMode === PayMode.beans))
      throw new Refusal('PAY100001', '请选择支付方式');

    if (payment === 'STAFFCARD') {
      staffCard(user, order).move({
        orderNo: id,
        type: TradeType.onlinePayment,
        time,
        amount: -fee,
        title: '员工商城',
      });
    } else if (payment === 'POINTS') {
      if (user.beans.balance < fee) throw new Refusal('ORDER10146', '试豆不足');
      user.beans.move({ title: subject, time, amount: -fee });
    } else if (fee) {
      return preparePayment({ orderNo: id, subject, amount: fee, payment }, () => paid(order, payment));
    }
    paid(order, payment);
    return '';
  };

  return {
    pay,
    send,
    dispatch,
    /** Nothing is taken from stock when the order cannot be paid as it says. */
    place(user: CityUser, form: OrderForm, payment: KQPayType): { ORDER_ID: string; PAYMENT_STR: string } {
      const order = new CityOrder(form, city.now());
      const PAYMENT_STR = pay(user, order, payment);
      for (const { sku, quantity } of order.goods) if (sku) sku.stock -= quantity;
      user.orders.push(order);
      city.at(new Date(order.time.getTime() + MINUTES_TO_PAY * 60_000), () => closeUnpaid(order));
      return { ORDER_ID: order.id, PAYMENT_STR };
    },
    /** An order of earlier days, paid or closed, in the state that it has come to. */
    recall(user: CityUser, form: OrderForm, time: Date, state: OrderState): CityOrder {
      const order = new CityOrder(form, time);
      const after = (hours: number) => new Date(time.getTime() + hours * HOUR);
      const isInBeans = order.payMode === PayMode.beans;
      order.state = state;
      order.payment = isInBeans ? 'POINTS' : 'ALIPAY';
      user.orders.push(order);
      if (state === OrderState.closed) return order;
      if (isInBeans) user.beans.move({ title: order.goods[0]!.name, time, amount: -order.fee });
      for (const { sku, quantity } of order.goods) if (sku) sku.stock -= quantity;
      if (form.stype !== GoodsType.toAddress || state === OrderState.toBeSent) return order;
      dispatch(order, after(4));
      if (state !== OrderState.sent) order.receivedAt = after(40);
      return order;
    },
  };
}
