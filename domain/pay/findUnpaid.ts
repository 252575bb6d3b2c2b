import { type Order, orderList } from '../../contract/orders';
import { post } from '../../framework/server/post';
import { list, type Sent } from '../../framework/server/sent';

/** Looks for an order that waits for its money. Gives false when there is none; undefined when the city does not say. */
export async function findUnpaid(
  isMeant: (order: Sent<Order>) => boolean,
): Promise<Sent<Order> | false | undefined> {
  const asked = { ORDER_STATE: -1, PAGE_INDEX: 1, PAGE_CAPACITY: 10 } as const;
  const waiting = await post(orderList, asked, { quiet: true });
  return waiting && (list(waiting.LIST).find(isMeant) ?? false);
}
