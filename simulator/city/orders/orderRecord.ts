import { type Order, type OrderedSku, OrderState } from '../../../contract/orders';
import { PayMode } from '../../../contract/payTypes';
import { yuanText } from '../../../framework/runtime/texts/money';
import type { City } from '../answer';
import { goodsPicture } from '../shop/goodsPicture';
import { sum } from '../sum';
import { timeText } from '../times';
import { type CityOrder, isTakenBack, type OrderedGoods, type OrderPart } from './CityOrder';
import { goodsOperations, orderOperations } from './operations';
import { DAYS_TO_RECEIVE, MINUTES_TO_PAY } from './ordering';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** What can be asked back for goods, in fen. When nothing is sent at all, the carriage comes back too, once. */
export function refundable(order: CityOrder, { goods, carriage = 0 }: OrderPart, one: OrderedGoods): number {
  const hasCarriage = ({ refunds, paid }: OrderedGoods) => refunds!.at(-1)!.most > paid;
  const isLast = goods.every((other) => other === one || (isTakenBack(other) && !hasCarriage(other)));
  return one.paid + (order.state === OrderState.toBeSent && isLast ? carriage : 0);
}

function goodsRecord(city: City, order: CityOrder, part: OrderPart, goods: OrderedGoods): OrderedSku {
  const isInBeans = order.payMode === PayMode.beans;
  const refund = goods.refunds?.at(-1);
  return {
    SKU_ID: goods.skuId,
    SPU_ID: goods.spuId,
    SKU_NAME: goods.name,
    SKU_PIC: goodsPicture(city, goods, 240),
    SKU_PROPS: goods.sku?.props ?? '',
    SKU_PROPS_NAME: goods.propsName,
    SKU_NUM: goods.quantity,
    PAY_MODE: order.payMode,
    POINTS: isInBeans ? goods.price : 0,
    SKU_BUY_PRICE: isInBeans ? 0 : goods.price / 100,
    LIST_PRICE: goods.listPrice / 100,
    ...(refund && { REFUND_ID: refund.id, PICS: refund.form.PICS }),
    REFUNDABLE_FEE: isInBeans ? 0 : refundable(order, part, goods) / 100,
    OP: goodsOperations(order, goods, city.now()),
    ...goods.record,
  };
}

/** An order as pages read it, or one part of it alone. */
export function orderRecord(city: City, order: CityOrder, part?: OrderPart): Order {
  const { form, payMode, time, parcel } = order;
  const parts = part ? [part] : form.parts;
  const goods = parts.flatMap((one) => one.goods);
  const isInBeans = payMode === PayMode.beans;
  const carriage = sum(parts.map((one) => one.carriage ?? 0));
  const fee = sum(goods.map(({ paid }) => paid)) + carriage;
  const price = sum(goods.map((one) => one.price * one.quantity));
  const later = (start: Date, ms: number) => timeText(new Date(start.getTime() + ms));
  const usual: Order = {
    ORDER_ID: part ? order.partId(part) : order.id,
    ORDER_STATE: order.state,
    ORDER_TYPE: order.type,
    STYPE: form.stype,
    PAYMENT: order.payment ?? 'WXPAY',
    PAY_MODE: payMode,
    PAY_FEE: yuanText(isInBeans ? 0 : fee),
    LIST_PRICE: yuanText(sum(goods.map((one) => one.listPrice * one.quantity))),
    POINTS: isInBeans ? fee : 0,
    CARRY_FEE: carriage / 100,
    COUPON_FEE: isInBeans ? 0 : (price - fee + carriage) / 100,
    IS_STAFF_PAY: form.isForStaff ? 1 : 0,
    CREATE_TIME: timeText(time),
    PAY_DEADLINE: later(time, MINUTES_TO_PAY * MINUTE),
    ...(parcel && { RECEIPT_DEADLINE: later(parcel.time, DAYS_TO_RECEIVE * DAY) }),
    ...(form.address && { ADDR: form.address }),
    OP: orderOperations(order),
    STORE_ORDER: parts.map((one) => ({
      ORDER_ID: order.partId(one),
      STORE_ID: one.store.id,
      STORE_NAME: one.store.name,
      STORE_LOGO: goodsPicture(city, one.store, 80),
      MEMO: one.memo ?? '',
      SKU_LIST: one.goods.map((each) => goodsRecord(city, order, one, each)),
    })),
  };
  return { ...usual, ...form.record?.(usual, order) };
}
