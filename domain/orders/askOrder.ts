import type { ApiCall } from '../../contract/ApiCall';
import type { Order as OrderRecord } from '../../contract/orders';
import type { CallOptions } from '../../framework/server/post';
import type { Sent } from '../../framework/server/sent';
import type { Order } from './Order';
import type { OrderHandOver } from './openOrderDetail';
import { postUnlessGone } from './postUnlessGone';

/** Asks how an order stands by now: null when it is gone, undefined when the city has not said. */
export async function askOrder<Shown extends Order>(
  call: ApiCall<{ ORDER_ID: string }, OrderRecord>,
  known: OrderHandOver,
  read: (sent: Sent<OrderRecord>, known: OrderHandOver) => Shown,
  options?: CallOptions,
): Promise<Shown | undefined | null> {
  const sent = await postUnlessGone(call, { ORDER_ID: known.id }, options);
  return sent && (sent.ORDER_ID ? read(sent, known) : undefined);
}
