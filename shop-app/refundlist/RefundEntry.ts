import { type RefundRecord, RefundState, RefundType } from '../../contract/refunds';
import { readOrderedGoods } from '../../domain/orders/OrderedGoods';
import { priceOf, type Sent, text, whole } from '../../framework/server/sent';

/** Money that was asked back, as the list shows it. */
export interface RefundEntry {
  id: string;
  store: string;
  logo: string;
  state: string;
  /** There is money to come, or it has come. */
  isInForce: boolean;
  goods: string;
  picture: string;
  /** Colour, size and the like. */
  kind: string;
  /** Empty when nothing comes back. */
  fee: string;
}

const states: Record<number, string> = {
  [RefundState.withdrawn]: '关闭退款',
  [RefundState.refused]: '退款失败',
  [RefundState.done]: '退款成功',
  [RefundState.asked]: '退货退款中',
  [RefundState.toBeReturned]: '申请通过,请退货',
  [RefundState.approved]: '申请通过,等待退款',
};

const stateText = (type: number, state: number): string =>
  type === RefundType.moneyOnly && state === RefundState.asked ? '退款中' : (states[state] ?? '');

/** Gives nothing for a record that doesn't say what it is. */
export function readRefundEntry(sent: Sent<RefundRecord>): RefundEntry | [] {
  const [type, state] = [whole(sent.REFUND_TYPE), whole(sent.STATE)];
  if (Number.isNaN(type) || Number.isNaN(state)) return [];
  const isInForce = state >= 0;
  const { name, picture, kind } = readOrderedGoods(sent);
  return {
    id: text(sent.REFUND_ID),
    store: text(sent.STORE_NAME),
    logo: text(sent.STORE_LOGO),
    state: stateText(type, state),
    isInForce,
    goods: name,
    picture,
    kind,
    fee: isInForce ? priceOf(sent.REFUND_FEE) : '',
  };
}
