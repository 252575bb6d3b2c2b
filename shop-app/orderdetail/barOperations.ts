import { GoodsType } from '../../contract/goods';
import { Operation, OrderState, OrderType } from '../../contract/orders';
import type { Order } from '../../domain/orders/Order';

const WITH_CODES: readonly number[] = [GoodsType.busTickets, GoodsType.offline, GoodsType.codes];

/** What can be done with an order as a whole on its own page, the next thing last. */
export function barOperations({ state, kind, goodsType }: Order): number[] {
  switch (state) {
    case OrderState.closed:
      return [Operation.delete];
    case OrderState.unpaid:
      return [Operation.cancel, Operation.pay];
    case OrderState.sent:
      return [Operation.logistics, Operation.receive];
    case OrderState.toBeCommented:
      return [kind === OrderType.trial ? Operation.commentOnTrial : Operation.comment];
    case OrderState.done:
      return [WITH_CODES.includes(goodsType) ? Operation.showCodes : Operation.delete];
    default:
      return [];
  }
}
