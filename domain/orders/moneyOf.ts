import { type Order, OrderState } from '../../contract/orders';
import { type Sent, whole } from '../../framework/server/sent';

/**
 * What has become of an order's money. An order that has closed gives it back, also when it was paid later; undefined when
 * the city has not said.
 */
export function moneyOf(order: Sent<Order> | undefined): 'paid' | 'unpaid' | 'closed' | undefined {
  const state = whole(order?.ORDER_STATE);
  if (Number.isNaN(state)) return undefined;
  if (state === OrderState.unpaid) return 'unpaid';
  return state <= OrderState.closed ? 'closed' : 'paid';
}
