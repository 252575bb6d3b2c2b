import { GoodsType } from '../../../contract/goods';
import { Operation, OrderState, OrderType } from '../../../contract/orders';
import { RefundState } from '../../../contract/refunds';
import { type CityOrder, type OrderedGoods, type Refund, waitsForComment } from './CityOrder';

const WITH_CODES: readonly GoodsType[] = [GoodsType.busTickets, GoodsType.offline, GoodsType.codes];
const DAYS_TO_RETURN = 7;
const DAY = 24 * 3600_000;

/** What can be done with an order as a whole. */
export function orderOperations({ state, type, form }: CityOrder): Operation[] {
  const codes: Operation[] = WITH_CODES.includes(form.stype) ? [Operation.showCodes] : [];
  switch (state) {
    case OrderState.unpaid:
      return [Operation.cancel, Operation.pay];
    case OrderState.toBeSent:
      return codes;
    case OrderState.sent:
      return [codes[0] ?? Operation.logistics, Operation.receive];
    case OrderState.toBeCommented:
      return [...codes, type === OrderType.trial ? Operation.commentOnTrial : Operation.comment];
    case OrderState.done:
      return [codes[0] ?? Operation.delete];
    case OrderState.closed:
      return [Operation.delete];
    default:
      return [];
  }
}

const afterRefund: Partial<Record<number, Operation>> = {
  [RefundState.asked]: Operation.refundUnderWay,
  [RefundState.toBeReturned]: Operation.refundUnderWay,
  [RefundState.approved]: Operation.refundUnderWay,
  [RefundState.done]: Operation.refunded,
  [RefundState.refused]: Operation.refundRefused,
};

/** What can be done with single goods of an order. */
export function goodsOperations(order: CityOrder, goods: OrderedGoods, now: Date): Operation[] {
  const { state, type, form, receivedAt } = order;
  if (
    type !== OrderType.plain ||
    form.stype !== GoodsType.toAddress ||
    state === OrderState.unpaid ||
    (state === OrderState.closed && !goods.refunds)
  )
    return [];
  const comment = waitsForComment(order, goods) ? [Operation.comment] : [];
  const refund = goods.refunds?.at(-1);
  if (refund && refund.state !== RefundState.withdrawn) return [afterRefund[refund.state]!, ...comment];
  if (state === OrderState.toBeSent) return [Operation.refund];
  if (state === OrderState.sent) return [Operation.return];
  const canReturn = receivedAt && now.getTime() - receivedAt.getTime() < DAYS_TO_RETURN * DAY;
  return canReturn ? [Operation.return, ...comment] : comment;
}

export const canAskForMoney = (operations: Operation[]): boolean =>
  operations.some((one) => one === Operation.refund || one === Operation.return);

export function refundOperations({ state, parcel }: Refund): Operation[] {
  if (state === RefundState.asked) return [Operation.withdrawRefund, Operation.changeRefund];
  if (state === RefundState.refused) return [Operation.changeRefund];
  if (parcel) return [Operation.logistics];
  return state === RefundState.toBeReturned ? [Operation.sendBack, Operation.withdrawRefund] : [];
}
