import type { KQPayType } from '../../contract/payTypes';
import type { HandOver } from '../../framework/runtime/store/handOver';
import type { CallFailure } from '../../framework/server/failures';
import type { CallOptions } from '../../framework/server/post';
import type { Change } from '../../framework/server/unclearChanges';
import type { Ordered } from '../pay/orderAndPay';
import type { PostOrderOptions } from '../pay/postOrder';
import type { Checkout } from './Checkout';

/** What the user has chosen; what is absent is left to the city. */
export interface CheckoutChoice {
  addressId?: string;
  /** A coupon's id, or "none". */
  couponId?: string;
}

/** What the user has written to the stores, by their ids. Blank ones are empty. */
export type Memos = Readonly<Record<string, string>>;

export interface CheckoutOrder<Shown> {
  payment: KQPayType;
  memos: Memos;
  /** What the page showed when the user confirmed it. */
  shown: Shown;
  /** Shows what there is instead, because there is less of it, and orders that. */
  orderInstead(shown: Shown): Promise<Ordered | undefined>;
}

/** What one kind of goods does in its own way when it is ordered. */
export interface CheckoutKind<Shown extends Checkout = Checkout> {
  /** The call that orders. */
  call: Change;
  /** Whether the order goes to an address. */
  isSent: boolean;
  /** The city says when it wants an address: some of the goods need none. */
  mayLackAddress?: boolean;
  /** What the page before has left: what the city said of the order. It has served once there is one. */
  settled: Pick<HandOver<object>, 'keep' | 'finish'>;
  /** Reads that; undefined when there is nothing to order. */
  first(): Shown | undefined;
  /** Asks what the same goods cost with another choice, in place of an earlier question. */
  price(shown: Shown, choice: CheckoutChoice, options?: CallOptions): Promise<Shown | undefined>;
  /** Asks the user once more before anything is sent. */
  isSure?(payment: KQPayType, shown: Shown): Promise<boolean>;
  /** Sends the order with postOrder. Undefined when there is none, because the city refused or the user thought better. */
  order(order: CheckoutOrder<Shown>, options: PostOrderOptions): Promise<Ordered | undefined>;
  /** Refusals of an order that mean more than their text says. Gives whether this was one. */
  explainRefusal?(failure: CallFailure): boolean;
  /** Opens the page that says what became of the order. */
  showResult(outcome: 'paid' | 'not paid' | 'unknown', orderId: string, shown: Shown): void;
}
