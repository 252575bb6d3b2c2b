import { UNKNOWN_ORDER } from '../../../contract/orders';
import { type CityUser, Refusal } from '../answer';
import type { CityOrder, OrderPart } from './CityOrder';

/** The order with an id; the id of a part finds the part too. */
export function findOrder({ orders }: CityUser, id: string): { order: CityOrder; part?: OrderPart } {
  for (const order of orders) {
    if (order.isDeleted) continue;
    if (order.id === id) return { order };
    const part = order.form.parts.find((one) => order.partId(one) === id);
    if (part) return { order, part };
  }
  throw new Refusal(UNKNOWN_ORDER, '订单不存在或已删除');
}
