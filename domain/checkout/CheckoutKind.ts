import type { Order } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import type { Sent } from '../../framework/server/sent';
import type { Ordered } from '../pay/orderAndPay';
import type { Checkout } from './Checkout';

/** What the user has chosen; what is absent is left to the city. */
export interface CheckoutChoice {
  addressId?: string;
  /** A coupon's id, or "none". */
  couponId?: string;
}

/** What the user enters on the page itself. */
export interface ConfirmedChoice {
  payment: KQPayType;
  /** What the user wrote to the stores, by their ids. Blank ones are left out. */
  memos: ReadonlyMap<string, string>;
}

export interface CheckoutOrder<Shown> extends ConfirmedChoice {
  /** What the page showed when the user confirmed it. */
  shown: Shown;
  /** Shows what is ordered instead, because there is less of it. */
  show(shown: Shown): void;
}

/** What one kind of goods does in its own way when it is ordered. */
export interface CheckoutKind<Shown extends Checkout = Checkout> {
  /** Whether the order goes to an address. */
  isSent: boolean;
  /** The city says when it wants an address: some of the goods need none. */
  mayLackAddress?: boolean;
  /** What the page before has left. It has served once there is an order. */
  settled: { finish(): void };
  /** Reads that; undefined when there is nothing to order. */
  first(): Shown | undefined;
  /** Asks what the same goods cost with another choice, in place of an earlier question. */
  price(shown: Shown, choice: CheckoutChoice): Promise<Shown | undefined>;
  /** Sends the order with postOrder. Undefined when there is none, because the city refused or the user thought better. */
  order(order: CheckoutOrder<Shown>): Promise<Ordered | undefined>;
  /** Whether an order in the user's list is for what is shown. Ask isOrderOf, which knows the address too. */
  isOrder(order: Sent<Order>, shown: Shown): boolean;
  /** Opens the page that says what became of the order. */
  showResult(outcome: 'paid' | 'not paid' | 'unknown', orderId: string, shown: Shown): void;
}
