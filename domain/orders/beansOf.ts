import type { Order } from '../../contract/orders';
import { PayMode } from '../../contract/payTypes';
import { number, type Sent, whole } from '../../framework/server/sent';
import { skusOf } from './skusOf';

/** What an order costs in beans; undefined for one that costs money. */
export function beansOf({ PAY_MODE, POINTS, PAY_FEE, STORE_ORDER }: Sent<Order>): number | undefined {
  // Where the order does not say what its price is in, its goods do.
  const payMode = PAY_MODE ?? skusOf(STORE_ORDER)[0]?.PAY_MODE;
  // Only some orders name beans apart from money.
  return whole(payMode) === PayMode.beans ? number(POINTS) || number(PAY_FEE) : undefined;
}
