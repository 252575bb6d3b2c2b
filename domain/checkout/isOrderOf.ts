import type { Order } from '../../contract/orders';
import { type Sent, text } from '../../framework/server/sent';
import type { Checkout } from './Checkout';
import type { CheckoutKind } from './CheckoutKind';

/**
 * Makes a check for orders in the user's list: whether one is for what is shown, and goes to the same address where the
 * city says so.
 */
export const isOrderOf =
  <Shown extends Checkout>({ isOrder }: CheckoutKind<Shown>, shown: Shown) =>
  (order: Sent<Order>): boolean => {
    const addressId = text(order.ADDR?.ADDR_ID);
    return (!addressId || addressId === shown.address?.id) && isOrder(order, shown);
  };
