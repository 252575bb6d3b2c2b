import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { OrderDetailPlace } from '../places/shopPlaces';

/** The order that the next page is about. */
export const shownOrder = textHandOver('orderiddkljfja08', 'user');
/** Its kind, an OrderType. */
export const shownOrderKind = textHandOver('slkfjlasjordertype114', 'user');
/** The type of its goods, a GoodsType. */
export const shownGoodsType = textHandOver('aslfkjnewjlskutype245', 'user');

/** What pages have to know of an order before the city tells them more. */
export interface OrderHandOver {
  id: string;
  /** An OrderType. */
  kind: number;
  /** A GoodsType. */
  goodsType: number;
}

export function leaveOrder({ id, kind, goodsType }: OrderHandOver): void {
  shownOrder.leave(id);
  shownOrderKind.leave(String(kind));
  shownGoodsType.leave(String(goodsType));
}

export function openOrderDetail(order: OrderHandOver): void {
  leaveOrder(order);
  goToPlace(OrderDetailPlace);
}
