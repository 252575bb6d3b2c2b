import { html, type TemplateResult } from 'lit';
import { Operation } from '../../contract/orders';
import { loadLater } from '../../framework/page/loadLater';
import { submitOnce } from '../../framework/page/submitOnce';
import '../../framework/widgets/buttons/XTapButton';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import { purchaseNote } from '../pay/purchaseNote';
import type { OperationOutcome, OrderSubject, RefundSubject } from './OrderSubject';
import type { Acts } from './orderActs';

interface Button {
  text: string;
  kind: XTapButton['kind'];
}

/** What can be done, and where: each place has its own words and looks. */
interface Looks {
  /** In lists of orders, and below goods. */
  order?: Button;
  /** At the end of the order's own page, with the same effect. */
  bar?: Button;
  /** On the page of a refund. */
  refund?: Button;
}

const operations: Record<Operation, Looks> = {
  [Operation.pay]: {
    order: { text: '付款', kind: 'main' },
    bar: { text: '立即付款', kind: 'main' },
  },
  [Operation.cancel]: {
    order: { text: '取消订单', kind: 'plain' },
    bar: { text: '取消订单', kind: 'plain' },
  },
  [Operation.receive]: {
    order: { text: '确认收货', kind: 'main' },
    bar: { text: '确认收货', kind: 'main' },
  },
  [Operation.comment]: { order: { text: '评价', kind: 'main' }, bar: { text: '评价', kind: 'main' } },
  [Operation.logistics]: {
    order: { text: '查看物流', kind: 'outline' },
    bar: { text: '查看物流', kind: 'outline' },
    refund: { text: '查看物流', kind: 'main' },
  },
  [Operation.refund]: { order: { text: '退款', kind: 'plain' } },
  [Operation.return]: { order: { text: '申请售后', kind: 'plain' } },
  [Operation.refundUnderWay]: { order: { text: '退款中', kind: 'plain' } },
  [Operation.sendBack]: { refund: { text: '退货', kind: 'main' } },
  [Operation.withdrawRefund]: { refund: { text: '撤销申请', kind: 'plain' } },
  [Operation.changeRefund]: { refund: { text: '修改申请', kind: 'plain' } },
  [Operation.refunded]: { order: { text: '退款成功', kind: 'plain' } },
  [Operation.refundRefused]: { order: { text: '退款失败', kind: 'plain' } },
  [Operation.showCodes]: {
    order: { text: '查看票码', kind: 'outline' },
    bar: { text: '查看票码', kind: 'outline' },
  },
  [Operation.delete]: {
    order: { text: '删除订单', kind: 'plain' },
    bar: { text: '删除订单', kind: 'plain' },
  },
  [Operation.commentOnTrial]: {
    order: { text: '试客评价', kind: 'main' },
    bar: { text: '试客评价', kind: 'main' },
  },
};

const loadActs = loadLater(() => import('./orderActs'));

/** For pages on which orders are paid: goes on where the phone has loaded the page anew while it paid. */
export async function goOnPaying(): Promise<void> {
  if (purchaseNote.read()) (await loadActs())?.goOnPaying();
}

/** Hears what an operation has done. Until that has ended, the button is busy, and no other does anything. */
type After = (outcome: OperationOutcome) => unknown;

/** A button for each operation that the place has a word for. */
const buttons = <Subject>(
  codes: readonly number[],
  place: keyof Looks,
  actsOf: (loaded: typeof import('./orderActs')) => Acts<Subject>,
  subject: Subject,
  after: After,
): TemplateResult[] => {
  const operate = async (code: Operation): Promise<void> => {
    const loaded = await loadActs();
    await after((loaded && (await actsOf(loaded)[code]?.(subject))) || undefined);
  };
  const looks = (codes as readonly Operation[]).flatMap((code) => {
    const look = operations[code]?.[place];
    return look ? [{ code, ...look }] : [];
  });
  // The thumb looks for the main one at the end of the row, whatever the city names first.
  looks.sort((one, other) => Number(one.kind === 'main') - Number(other.kind === 'main'));
  return looks.map(
    ({ code, kind, text }) => html`<x-tap-button
      kind=${kind}
      ?small=${place === 'order'}
      .act=${() => submitOnce(() => operate(code))}
      >${text}</x-tap-button
    >`,
  );
};

/** Below an order or its goods, or at the end of its page. */
export const orderButtons = (
  codes: readonly number[],
  subject: OrderSubject,
  after: After,
  place: 'order' | 'bar' = 'order',
): TemplateResult[] => buttons(codes, place, ({ orderActs }) => orderActs, subject, after);

export const refundButtons = (
  codes: readonly number[],
  subject: RefundSubject,
  after: After,
): TemplateResult[] => buttons(codes, 'refund', ({ refundActs }) => refundActs, subject, after);
