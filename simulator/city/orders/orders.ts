import {
  closeOrder,
  deleteOrder,
  drawOrderDetail,
  OrderState,
  orderDetail,
  orderList,
  orderLogistics,
  payOrder,
  receiveOrder,
  trialOrderDetail,
} from '../../../contract/orders';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { pageOf } from '../pageOf';
import { wang } from '../Residents';
import { findOrder } from './findOrder';
import { closeUnpaid, ordering, receive } from './ordering';
import { orderRecord } from './orderRecord';
import { logistics } from './parcels';
import { liveWithOrders } from './pastOrders';

/** The orders of users, whatever they are for. */
export const orders: CityPart = (city) => {
  const { pay } = ordering(city);
  liveWithOrders(city, city.residents.withPhone(wang.phone)!);

  const detail = ({ ORDER_ID }: { ORDER_ID: string }, user: CityUser) => {
    const { order, part } = findOrder(user, ORDER_ID);
    return orderRecord(city, order, part);
  };
  const detailAlone = (...asked: Parameters<typeof detail>) => ({ ...detail(...asked), OP: [] });

  return [
    answerUser(orderList, ({ ORDER_STATE, ...asked }, user) => {
      const shown = user.orders
        .filter(({ isDeleted, state }) => !isDeleted && [undefined, state].includes(ORDER_STATE))
        .sort((one, other) => other.time.getTime() - one.time.getTime());
      const LIST = pageOf(shown, asked).map((order) => {
        // Of a draw only its own page has more than its goods.
        const { TRY_LUCK_SKU, ORDER_TRIES, ...listed } = orderRecord(city, order);
        return listed;
      });
      return { COUNT: shown.length, LIST };
    }),
    answerUser(orderDetail, detail),
    answerUser(trialOrderDetail, detailAlone),
    answerUser(drawOrderDetail, detailAlone),

    answerUser(payOrder, ({ ORDER_ID, PAYMENT }, user) => ({
      PAYMENT_STR: pay(user, findOrder(user, ORDER_ID).order, PAYMENT),
    })),

    // Who asks again after a lost answer finds it done.
    answerUser(closeOrder, ({ ORDER_ID }, user) => {
      const { order } = findOrder(user, ORDER_ID);
      if (order.state !== OrderState.unpaid && order.state !== OrderState.closed)
        throw new Refusal('ORDER10008', '订单已支付，不能取消');
      closeUnpaid(order);
      return {};
    }),
    answerUser(receiveOrder, ({ ORDER_ID }, user) => {
      const { order } = findOrder(user, ORDER_ID);
      if (order.state !== OrderState.sent && !order.receivedAt)
        throw new Refusal('ORDER10009', '卖家还没有发货');
      receive(order, city.now());
      return {};
    }),
    answerUser(deleteOrder, ({ ORDER_ID }, user) => {
      const { order } = findOrder(user, ORDER_ID);
      if (order.state !== OrderState.done && order.state !== OrderState.closed)
        throw new Refusal('ORDER10010', '订单还没有完成，不能删除');
      order.isDeleted = true;
      return {};
    }),

    answerUser(orderLogistics, ({ ORDER_ID }, user) => {
      const { parcel } = findOrder(user, ORDER_ID).order;
      if (!parcel) throw new Refusal('ORDER10009', '卖家还没有发货');
      return logistics(parcel, city.now());
    }),
  ];
};
