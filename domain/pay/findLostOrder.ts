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

const digest = (texts: readonly string[]): string => md5Hex(texts.filter(Boolean).sort().join());

/** By what a page knows an order again. The phone keeps these marks for a while: they name nobody. */
export const marksOf = ({ pieces, price, remarks = [], address }: Ordering, payment: KQPayType) => ({
  pieces: pieces.map(String).sort().join(' '),
  price,
  remark: digest(remarks),
  addressId: address?.id ?? '',
  // The user may correct it.
  address: digest(address ? [address.receiver, address.phone, address.address] : []),
  /** Beans and staff cards pay with the order. */
  isPaid: !isPayment(payment),
});
export type OrderMarks = ReturnType<typeof marksOf>;

const UNPAID: number[] = [OrderState.unpaid, OrderState.closed];
/** Clocks differ. An older order for the same would be taken for the new one. */
const RECENT = 30 * 60_000;

const isJustPaid = ({ ORDER_STATE, CREATE_TIME }: Sent<Order>): boolean =>
  !UNPAID.includes(whole(ORDER_STATE)) &&
  Date.now() - Number(readServerTime(text(CREATE_TIME)) ?? 0) < RECENT;

/** Whether nothing speaks against it: not every list tells remarks and addresses. */
function goesWhereMeant({ STORE_ORDER, ADDR }: Sent<Order>, { remark, addressId }: OrderMarks): boolean {
  const remarks = list(STORE_ORDER).map(({ MEMO }) => MEMO);
  return (
    (remarks.includes(undefined) || digest(remarks.map(text)) === remark) &&
    ['', addressId].includes(text(ADDR?.ADDR_ID))
  );
}

const pieceOf = ({ DAY_SKU_ID, LUCK_SKU_ID, ISSUE, SKU_ID, SKU_NUM }: Sent<OrderedSku>) => [
  text(DAY_SKU_ID) || [LUCK_SKU_ID, ISSUE].map(text).filter(Boolean).join('/') || text(SKU_ID),
  number(SKU_NUM),
];

/**
 * Looks for an order of which no answer has told. Where the phone pays it waits for its money, and has to be exactly what
 * is meant. Beans and cards have paid with it: then nobody may miss it.
 */
export const findLostOrder = (marks: OrderMarks) =>
  findEntry(
    orderList,
    { PAGE_INDEX: 1, PAGE_CAPACITY: 10, ...(!marks.isPaid && { ORDER_STATE: OrderState.unpaid }) },
    (order) =>
      !isKnownOrder(text(order.ORDER_ID)) &&
      skusOf(order.STORE_ORDER).map(pieceOf).map(String).sort().join(' ') === marks.pieces &&
      (marks.isPaid ? isJustPaid(order) : goesWhereMeant(order, marks)),
  );
