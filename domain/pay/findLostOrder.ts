import { type Order, OrderState, orderList } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { isPayment } from '../../framework/runtime/phone/payment';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { findEntry } from '../../framework/server/findEntry';
import { type Sent, text, whole } from '../../framework/server/sent';
import { isNews, mayBePaid } from './purchaseUnderWay';

const UNPAID: number[] = [OrderState.unpaid, OrderState.closed];

/** An older order for the same would be taken for a new one. */
const isJustPaid = ({ ORDER_ID, ORDER_STATE, CREATE_TIME }: Sent<Order>): boolean =>
  !UNPAID.includes(whole(ORDER_STATE)) && isNews(text(ORDER_ID), readServerTime(text(CREATE_TIME)));

/** The money of an order that the phone has just paid may still be on its way. */
const waitsForMoney = ({ ORDER_ID }: Sent<Order>): boolean => !mayBePaid(text(ORDER_ID));

/**
 * Looks for an order of which no answer has told, as findEntry does. Where the phone pays it waits for its money; beans
 * and cards have paid with it.
 */
export function findLostOrder(payment: KQPayType, isMeant: (order: Sent<Order>) => boolean) {
  const newest = { PAGE_INDEX: 1, PAGE_CAPACITY: 10 };
  const [own, isOpen] = isPayment(payment)
    ? [{ ...newest, ORDER_STATE: OrderState.unpaid }, waitsForMoney]
    : [newest, isJustPaid];
  return findEntry(orderList, own, (order) => isMeant(order) && isOpen(order));
}
