/** The user tapped a block of an order's confirmation page. */
export class PreOrderEvent extends Event {
  constructor(
    readonly kind: 'CHANGE_ADDR' | 'ADD_ADDR' | 'STORE_ACTION',
    /** What the block shows: the address, or the id of the store. */
    readonly payload?: unknown,
  ) {
    super('pre-order', { bubbles: true, composed: true });
  }
}
