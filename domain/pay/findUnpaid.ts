import { type Order, OrderState, orderList } from '../../contract/orders';
import { findEntry } from '../../framework/server/findEntry';
import type { Sent } from '../../framework/server/sent';

/** Looks for an order that waits for its money, as findEntry does. */
export const findUnpaid = (isMeant: (order: Sent<Order>) => boolean) =>
  findEntry(orderList, { ORDER_STATE: OrderState.unpaid, PAGE_INDEX: 1, PAGE_CAPACITY: 10 }, isMeant);
