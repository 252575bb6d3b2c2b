import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/handOver';
import { OrderDetailPlace } from '../places/shopPlaces';
import { orderKind } from './orderKind';

/** The order that the next page is about, and the type of its goods: "4" for those that are fetched in a shop. */
export const shownOrder = textHandOver('orderiddkljfja08', 'user');
export const goodsType = textHandOver('aslfkjnewjlskutype245', 'user');

/** What pages have to know of an order before the city tells them more. */
export interface OrderHandOver {
  id: string;
  /** Its ORDER_TYPE: 5 for a trial. */
  kind: number;
  /** Its STYPE. */
  type: number;
}

export function leaveOrder({ id, kind, type }: OrderHandOver): void {
  shownOrder.leave(id);
  orderKind.leave(String(kind));
  goodsType.leave(String(type));
}

export function openOrderDetail(order: OrderHandOver): void {
  leaveOrder(order);
  goToPlace(OrderDetailPlace);
}
