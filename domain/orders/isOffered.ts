import type { Operation, Order } from '../../contract/orders';
import { list, type Sent, text, texts } from '../../framework/server/sent';

/** Whether the city still offers to do something with an order or its goods, of which only some may be meant. */
export function isOffered(
  operation: Operation,
  { OP, STORE_ORDER }: Sent<Order>,
  isMeant: (skuId: string) => boolean = () => true,
): boolean {
  const goods = list(STORE_ORDER).flatMap(({ SKU_LIST }) => list(SKU_LIST));
  const meant = goods.filter(({ SKU_ID }) => isMeant(text(SKU_ID)));
  return [OP, ...meant.map((one) => one.OP)].some((codes) => texts(codes).includes(String(operation)));
}
