import { type Order, type OrderedSku, OrderState, orderList } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { md5Hex } from '../../framework/runtime/globals';
import { isPayment } from '../../framework/runtime/phone/payment';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { findEntry } from '../../framework/server/findEntry';
import { list, number, type Sent, text, whole } from '../../framework/server/sent';
import type { DeliveryAddress } from '../address/readAddress';
import { skusOf } from '../orders/skusOf';
import { isKnownOrder } from './purchaseUnderWay';

/** What somebody orders. */
export interface Ordering {
  /** The ids of the goods, and how many of each. Those of a draw are named by its issue too: "9102/4". */
  pieces: readonly (readonly [id: string, count: number])[];
  /** What there is to pay, as the user has read it. */
  price: string;
  /** What they have written to the stores. */
  remarks?: readonly string[];
  address?: DeliveryAddress;
}

const inOneText = (parts: readonly unknown[]): string => parts.map(String).filter(Boolean).sort().join(' ');

/** By what a page knows an order again. The phone keeps these marks for a while: they name nobody. */
export const marksOf = ({ pieces, price, remarks = [], address }: Ordering, payment: KQPayType) => ({
  pieces: inOneText(pieces),
  remark: md5Hex(inOneText(remarks)),
  addressId: address?.id ?? '',
  /** These may change, and the order's id of the address stays. */
  rest: md5Hex(inOneText([price, address?.receiver, address?.phone, address?.address])),
  /** Beans and staff cards pay with the order. */
  isPaid: !isPayment(payment),
});
export type OrderMarks = ReturnType<typeof marksOf>;

const pieceOf = ({ DAY_SKU_ID, LUCK_SKU_ID, ISSUE, SKU_ID, SKU_NUM }: Sent<OrderedSku>) => [
  text(DAY_SKU_ID) || (text(LUCK_SKU_ID) ? `${LUCK_SKU_ID}/${ISSUE}` : text(SKU_ID)),
  number(SKU_NUM),
];

/** Not every list tells remarks and addresses. Nobody may miss what is paid. */
function hasMarks({ STORE_ORDER, ADDR }: Sent<Order>, marks: OrderMarks): boolean {
  const remarks = list(STORE_ORDER).map(({ MEMO }) => MEMO);
  const isElsewhere = !['', marks.addressId].includes(text(ADDR?.ADDR_ID));
  const isOther = !remarks.includes(undefined) && md5Hex(inOneText(remarks.map(text))) !== marks.remark;
  return (
    inOneText(skusOf(STORE_ORDER).map(pieceOf)) === marks.pieces &&
    (marks.isPaid || !(isElsewhere || isOther))
  );
}

const UNPAID: number[] = [OrderState.unpaid, OrderState.closed];
/** How much the clocks of phone and city may differ. */
const INACCURACY = 10 * 60_000;

/** An older order for the same is not the one. */
const isPaidSince = ({ ORDER_STATE, CREATE_TIME }: Sent<Order>, sentAt: number): boolean =>
  !UNPAID.includes(whole(ORDER_STATE)) &&
  Number(readServerTime(text(CREATE_TIME)) ?? sentAt) > sentAt - INACCURACY;

/**
 * Looks for an order of which no answer has told. Where the phone pays it waits for its money; beans and cards have paid
 * with it.
 */
export const findLostOrder = (marks: OrderMarks, sentAt: number) =>
  findEntry(
    orderList,
    { PAGE_INDEX: 1, PAGE_CAPACITY: 10, ...(!marks.isPaid && { ORDER_STATE: OrderState.unpaid }) },
    (order) =>
      hasMarks(order, marks) &&
      !isKnownOrder(text(order.ORDER_ID)) &&
      (!marks.isPaid || isPaidSince(order, sentAt)),
  );
