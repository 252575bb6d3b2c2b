import { GoodsType } from '../../contract/goods';
import { GroupState, Operation, OrderState, OrderType } from '../../contract/orders';
import type { Order } from '../../domain/orders/Order';

const WITH_CODES: readonly number[] = [GoodsType.busTickets, GoodsType.offline, GoodsType.codes];

/** What can be done with an order as a whole on its own page, the next thing last. */
export function barOperations({ toldState, kind, goodsType }: Order): number[] {
  const hasCodes = WITH_CODES.includes(goodsType);
  const codes = hasCodes ? [Operation.showCodes] : [];
  switch (toldState) {
    case OrderState.closed:
    case GroupState.paidBack:
      return [Operation.delete];
    case OrderState.unpaid:
      return [Operation.cancel, Operation.pay];
    case OrderState.toBeSent:
      return codes;
    case OrderState.sent:
      return [hasCodes ? Operation.showCodes : Operation.logistics, Operation.receive];
    case OrderState.toBeCommented:
      return [...codes, kind === OrderType.trial ? Operation.commentOnTrial : Operation.comment];
    case OrderState.done:
      return hasCodes ? codes : [Operation.delete];
    default:
      return [];
  }
}
