import type { RefundFormStart } from '../refunds/openRefundPages';
import type { Order, OrderGoods } from './Order';

/**
 * What an operation has done to what is on the screen: "changed" when it may be another by now, "gone" when there is
 * nothing left of it. Nothing when another page was opened: what comes of that is seen on the way back.
 */
export type OperationOutcome = 'changed' | 'gone' | undefined;

/** An order, and the goods of it that are meant alone. */
export interface OrderSubject {
  order: Order;
  goods?: OrderGoods;
  /** What a published comment closes: the page it was written on, and the order's own page on the way there. */
  pagesToClose: 1 | 2;
}

/** Money that is asked back. */
export interface RefundSubject {
  id: string;
  /** As the city sent it. */
  record: RefundFormStart;
}
