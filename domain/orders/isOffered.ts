import type { Operation, Order } from '../../contract/orders';
import { type Sent, text, wholes } from '../../framework/server/sent';
import { skusOf } from './skusOf';

/**
 * Whether the city still offers to do something with an order, or with those of its goods that are meant. Where it offers
 * that for single goods, what it offers for the order says nothing about the others.
 */
export function isOffered(
  operation: Operation,
  { OP, STORE_ORDER }: Sent<Order>,
  isMeant: (skuId: string) => boolean = () => true,
): boolean {
  const offered = skusOf(STORE_ORDER).filter((sku) => wholes(sku.OP).includes(operation));
  return offered.length
    ? offered.some(({ SKU_ID }) => isMeant(text(SKU_ID)))
    : wholes(OP).includes(operation);
}
