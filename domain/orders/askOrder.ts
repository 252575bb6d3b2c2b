import type { ApiCall } from '../../contract/ApiCall';
import type { Order as OrderRecord } from '../../contract/orders';
import type { CallOptions } from '../../framework/server/post';
import { type Order, readOrder } from './Order';
import type { OrderHandOver } from './openOrderDetail';
import { postUnlessGone } from './postUnlessGone';

/** Asks how an order stands by now: null when it is gone, undefined when the city has not said. */
export async function askOrder(
  call: ApiCall<{ ORDER_ID: string }, OrderRecord>,
  known: OrderHandOver,
  options?: CallOptions,
): Promise<Order | undefined | null> {
  const sent = await postUnlessGone(call, { ORDER_ID: known.id }, options);
  return sent && (sent.ORDER_ID ? readOrder(sent, known) : undefined);
}
