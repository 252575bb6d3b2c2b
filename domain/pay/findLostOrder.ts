import { type Order, type OrderedSku, OrderState, orderList } from '../../contract/orders';
import { md5Hex } from '../../framework/runtime/globals';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { findEntry } from '../../framework/server/findEntry';
import { requestBody } from '../../framework/server/requestBody';
import { priceOf, type Sent, text, whole } from '../../framework/server/sent';
import type { Finding } from '../../framework/server/unclearChanges';
import type { DeliveryAddress } from '../address/readAddress';
import { skusOf } from '../orders/skusOf';
import { isKnownOrder } from './purchaseUnderWay';

/** What the user has read of an order before they sent it. */
export interface Ordering {
  /** What there is to pay. */
  price: string;
  address?: DeliveryAddress;
}

/** Where goods stand: in an order, in what is sent for one, and in what the city has settled before. */
type NamingGoods = Sent<
  Record<'STORE_ORDER' | 'STORE_SKU_LIST', Order['STORE_ORDER']> & Record<'DAY_SKU' | 'LUCK_SKU', OrderedSku>
>;

/** Names the goods of any of these. */
export function goodsOf(about: object): string {
  const { STORE_ORDER, STORE_SKU_LIST, DAY_SKU, LUCK_SKU, ...single } = about as NamingGoods;
  const stores = STORE_ORDER ?? STORE_SKU_LIST;
  const skus: Sent<OrderedSku>[] = stores ? skusOf(stores) : [DAY_SKU ?? LUCK_SKU ?? single];
  return skus
    .map(({ DAY_SKU_ID, LUCK_SKU_ID, SKU_ID }) => text(DAY_SKU_ID) || text(LUCK_SKU_ID) || text(SKU_ID))
    .sort()
    .join(' ');
}

/** What was ordered, however it is paid. The phone keeps it for a while: it names nobody. */
export const orderDeed = (order: object, { price, address }: Ordering) => ({
  goods: goodsOf(order),
  price,
  all: md5Hex(requestBody({ ...order, PAYMENT: '', price, address })),
});

const MINUTE = 60_000;
const UNPAID: number[] = [OrderState.unpaid, OrderState.closed];

/** What a yes says of an order, or the list of orders. */
export type Taken = Order & {
  /** 1 when beans or a card have paid. */
  STATE: number;
  PAYMENT_STR: string;
};

/**
 * Looks for an order of which no answer has told: one for the same goods, made since. Where the phone pays it waits for the
 * same money; beans and cards have paid with it.
 */
export async function findLostOrder(
  { goods, price }: ReturnType<typeof orderDeed>,
  sentAt: number,
  isUnpaid: boolean,
): Promise<Finding<Sent<Taken>>> {
  // Clocks differ. Nobody may miss what is paid.
  const earliest = sentAt - (isUnpaid ? 5 : 10) * MINUTE;
  const found = await findEntry(
    orderList,
    { PAGE_INDEX: 1, PAGE_CAPACITY: 10, ...(isUnpaid && { ORDER_STATE: OrderState.unpaid }) },
    (order) =>
      goodsOf(order) === goods &&
      (isUnpaid ? priceOf(order.PAY_FEE) === price : !UNPAID.includes(whole(order.ORDER_STATE))) &&
      Number(readServerTime(text(order.CREATE_TIME)) ?? sentAt) > earliest &&
      !isKnownOrder(text(order.ORDER_ID)),
  );
  return found && { ...found, STATE: Number(!isUnpaid) };
}
