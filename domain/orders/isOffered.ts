import type { Operation, Order } from '../../contract/orders';
import { type Sent, text, wholes } from '../../framework/server/sent';
import { skusOf } from './skusOf';

/** Whether the city still offers to do something with an order or its goods, of which only some may be meant. */
export function isOffered(
  operation: Operation,
  { OP, STORE_ORDER }: Sent<Order>,
  isMeant: (skuId: string) => boolean = () => true,
): boolean {
  const meant = skusOf(STORE_ORDER).filter(({ SKU_ID }) => isMeant(text(SKU_ID)));
  return [OP, ...meant.map((one) => one.OP)].some((codes) => wholes(codes).includes(operation));
}
