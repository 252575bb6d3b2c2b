import { Operation } from '../../contract/orders';
import { RefundState, RefundType, type refundDetail, type refundProcess } from '../../contract/refunds';
import type { RefundSubject } from '../../domain/orders/OrderSubject';
import { list, priceOf, type Sent, text, texts, whole, wholes } from '../../framework/server/sent';
import type { Step } from '../../framework/widgets/lists/StepList';

/** Money that was asked back, and how far that has come. */
export interface Refund extends RefundSubject {
  /** The goods go back too. */
  isReturn: boolean;
  /** A RefundState. */
  state: number;
  /** The goods are on their way back: it is the seller's turn. */
  isSentBack: boolean;
  reason: string;
  fee: string;
  memo: string;
  pictures: readonly string[];
  /** The newest comes first. Without them nobody has said how far the refund has come. */
  steps?: readonly Step[];
  operations: readonly number[];
}

const stepTexts: Record<number, string> = {
  [RefundState.withdrawn]: '退款申请已关闭',
  [RefundState.refused]: '退款失败',
  [RefundState.done]: '退款成功',
  [RefundState.asked]: '申请已提交,等待卖家处理',
  [RefundState.toBeReturned]: '卖家同意退货退款-请退货',
  [RefundState.approved]: '申请通过,等待退款',
};

type Process = Sent<NonNullable<typeof refundProcess.body>>;

function readSteps({ LIST }: Process): Step[] {
  const steps = list(LIST).map(({ STATE, TIME, MEMO }) => ({
    state: whole(STATE),
    time: text(TIME),
    note: text(MEMO),
  }));
  return steps.map(({ state, ...step }, index) => {
    // The same state a second time: the goods have been sent.
    const isSent =
      state === RefundState.toBeReturned && steps.slice(index + 1).some((older) => older.state === state);
    return { ...step, text: isSent ? '商品已寄回,等待卖家收货' : (stepTexts[state] ?? '') };
  });
}

export function readRefund(
  id: string,
  detail: Sent<NonNullable<typeof refundDetail.body>>,
  process: Process | undefined,
): Refund {
  // Either reply may name them.
  const { STATE, OP } = detail as Process;
  const state = whole(process?.STATE ?? STATE);
  const operations = wholes(process?.OP ?? OP);
  return {
    id,
    record: { ...detail, REFUND_ID: id },
    isReturn: whole(detail.REFUND_TYPE) === RefundType.withGoods,
    state,
    isSentBack: state === RefundState.toBeReturned && !operations.includes(Operation.sendBack),
    reason: text(detail.REASON),
    fee: priceOf(detail.REFUND_FEE),
    memo: text(detail.MEMO),
    pictures: texts(detail.PICS),
    steps: process && readSteps(process),
    operations,
  };
}
