import type { Operation } from '../../../contract/orders';
import {
  type CityOrder,
  CLOSED,
  DONE,
  type OrderedGoods,
  PLAIN,
  SENT,
  TO_BE_COMMENTED,
  TO_BE_SENT,
  TRIAL,
  UNPAID,
} from './CityOrder';
import { APPROVED, ASKED, REFUNDED, REFUSED, type Refund, TO_BE_RETURNED, WITHDRAWN } from './Refund';

const PAY = 1;
const CANCEL = 2;
const RECEIVE = 3;
const COMMENT = 4;
const LOGISTICS = 5;
const REFUND = 6;
const RETURN = 7;
const SEND_BACK = 9;
const WITHDRAW = 10;
const CHANGE = 11;
const SHOW_TICKETS = 14;
const DELETE = 15;
const COMMENT_ON_TRIAL = 16;

const WITH_CODES = [3, 4, 5];
const DAYS_TO_RETURN = 7;
const DAY = 24 * 3600_000;

/** What can be done with an order as a whole. */
export function orderOperations({ state, type, form }: CityOrder): Operation[] {
  switch (state) {
    case UNPAID:
      return [CANCEL, PAY];
    case SENT:
      return [LOGISTICS, RECEIVE];
    case TO_BE_COMMENTED:
      return [type === TRIAL ? COMMENT_ON_TRIAL : COMMENT];
    case DONE:
      return [WITH_CODES.includes(form.stype) ? SHOW_TICKETS : DELETE];
    case CLOSED:
      return [DELETE];
    default:
      return [];
  }
}

const afterRefund: Partial<Record<number, Operation>> = {
  [ASKED]: 8,
  [TO_BE_RETURNED]: 8,
  [APPROVED]: 8,
  [REFUNDED]: 12,
  [REFUSED]: 13,
};

/** What can be done with single goods of an order. */
export function goodsOperations(order: CityOrder, goods: OrderedGoods, now: Date): Operation[] {
  const { state, type, form, receivedAt } = order;
  if (type !== PLAIN || form.stype !== 0 || state === UNPAID || (state === CLOSED && !goods.refunds))
    return [];
  const refund = goods.refunds?.at(-1);
  if (refund && refund.state !== WITHDRAWN) return [afterRefund[refund.state]!];
  if (state === TO_BE_SENT) return [REFUND];
  if (state === SENT) return [RETURN];
  const canReturn = receivedAt && now.getTime() - receivedAt.getTime() < DAYS_TO_RETURN * DAY;
  const operations: Operation[] = canReturn ? [RETURN] : [];
  return goods.isCommented ? operations : [...operations, COMMENT];
}

export const canAskForMoney = (operations: Operation[]): boolean =>
  operations.some((one) => one === REFUND || one === RETURN);

export function refundOperations({ state, parcel }: Refund): Operation[] {
  if (state === ASKED) return [WITHDRAW, CHANGE];
  if (state === REFUSED) return [CHANGE];
  if (parcel) return [LOGISTICS];
  return state === TO_BE_RETURNED ? [SEND_BACK, WITHDRAW] : [];
}
