import { html, type TemplateResult } from 'lit';
import type { ApiCall } from '../../contract/ApiCall';
import { GoodsType } from '../../contract/goods';
import { closeOrder, deleteOrder, Operation as OperationCode, receiveOrder } from '../../contract/orders';
import { closeRefund, RefundState, refundProcess } from '../../contract/refunds';
import { loadLater } from '../../framework/page/loadLater';
import { submitOnce } from '../../framework/page/submitOnce';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { whole } from '../../framework/server/sent';
import '../../framework/widgets/buttons/XTapButton';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import { openCommentary, openTrialCommentary } from '../comments/openCommentPages';
import {
  openRefundApplication,
  openRefundDetail,
  openRefundGoods,
  openRefundModify,
  type RefundFormStart,
} from '../refunds/openRefundPages';
import { openReceiveResult } from '../results/openShopResults';
import { openOrderTickets } from '../tickets/openedTickets';
import { openTicketDetail } from '../wallet/openWalletPages';
import { isOffered } from './isOffered';
import type { Order, OrderGoods } from './Order';
import { openLogistics, openLogisticsRefund } from './openLogistics';
import { openOrderDetail } from './openOrderDetail';
import { orderKindOf } from './orderKinds';
import { postUnlessGone } from './postUnlessGone';

/**
 * What an operation has done to what is on the screen: "changed" when it may be another by now, "gone" when there is
 * nothing left of it. Nothing when another page was opened: what comes of that is seen on the way back.
 */
export type OperationOutcome = 'changed' | 'gone' | undefined;

/** An order, and the goods of it that are meant alone. */
export interface OrderSubject {
  order: Order;
  goods?: OrderGoods;
  /** What a published comment closes: the page it was written on, and the order's own page on the way there. */
  pagesToClose: 1 | 2;
}

/** Money that is asked back. */
export interface RefundSubject {
  id: string;
  /** As the city sent it. */
  record: RefundFormStart;
}

interface Button {
  text: string;
  kind: XTapButton['kind'];
}

interface Act<Subject> extends Button {
  act: ((subject: Subject) => Promise<OperationOutcome>) | ((subject: Subject) => void);
}

/** What can be done, and where: each place has its own words, looks and ways. */
interface Operation {
  /** In lists of orders, and below goods. */
  order?: Act<OrderSubject>;
  /** At the end of the order's own page, with the same effect. */
  bar?: Button;
  /** On the page of a refund. */
  refund?: Act<RefundSubject>;
}

/** The city takes the id of an order's part for that part alone. */
const idOf = ({ order, goods }: OrderSubject): string => goods?.orderId ?? order.id;

/** Asks the user, then the city. What that no longer offers to do has been done. */
const change =
  (
    operation: OperationCode,
    message: string,
    call: ApiCall<{ ORDER_ID: string }, unknown>,
    whenDone: (subject: OrderSubject) => OperationOutcome,
  ) =>
  async (subject: OrderSubject): Promise<OperationOutcome> => {
    if (!(await showDialog({ message }))) return undefined;
    const asked = { ORDER_ID: idOf(subject) };
    const findOut = async () => {
      const now = await postUnlessGone(orderKindOf(subject.order).call, asked, { onFailure: () => true });
      return now === undefined ? undefined : !(now && isOffered(operation, now)) && {};
    };
    const done = await postUnlessGone(call, asked, { findOut });
    if (done === null) return 'gone';
    return done ? whenDone(subject) : 'changed';
  };

/** Money comes back for single goods. Who means a whole order chooses them on its page. */
const forGoods =
  (act: (goods: OrderGoods) => void) =>
  ({ order, goods }: OrderSubject): void => {
    const all = order.parts.flatMap((part) => part.goods);
    const meant = goods ?? (all.length === 1 ? all[0] : undefined);
    if (meant) act(meant);
    else openOrderDetail(order);
  };

const askForMoney = forGoods(({ orderId, skuId, refundable }) =>
  openRefundApplication({
    ORDER_ID: orderId,
    SKU_ID: skuId,
    ...(refundable && { REFUNDABLE_FEE: refundable, REFUND_FEE: refundable }),
  }),
);
const showRefund = forGoods(({ refundId }) => openRefundDetail(refundId));

const loadPaying = loadLater(() => import('./payOrder'));

async function pay({ order }: OrderSubject): Promise<OperationOutcome> {
  const paying = await loadPaying();
  return (await paying?.payOrder(order)) ? 'changed' : undefined;
}

async function withdrawRefund({ id }: RefundSubject): Promise<OperationOutcome> {
  if (!(await showDialog({ message: '确定关闭退款申请?' }))) return undefined;
  const asked = { REFUND_ID: id };
  const closed = await post(closeRefund, asked, {
    findOut: () => findIn(refundProcess, asked, ({ STATE }) => whole(STATE) === RefundState.withdrawn && {}),
  });
  if (!closed) return 'changed';
  await toastAndGoBack('已撤销申请');
  return 'gone';
}

const operations: Record<OperationCode, Operation> = {
  [OperationCode.pay]: {
    order: { text: '付款', kind: 'main', act: pay },
    bar: { text: '立即付款', kind: 'strong' },
  },
  [OperationCode.cancel]: {
    order: {
      text: '取消订单',
      kind: 'outline',
      act: change(OperationCode.cancel, '确定关闭订单?', closeOrder, () => 'changed'),
    },
    bar: { text: '取消订单', kind: 'plain' },
  },
  [OperationCode.receive]: {
    order: {
      text: '确认收货',
      kind: 'main',
      act: change(OperationCode.receive, '确认收货?', receiveOrder, ({ order, pagesToClose }) => {
        openReceiveResult(order, pagesToClose);
        return undefined;
      }),
    },
    bar: { text: '确认收货', kind: 'main' },
  },
  [OperationCode.comment]: {
    order: {
      text: '评价',
      kind: 'main',
      act: (subject) => openCommentary(idOf(subject), subject.pagesToClose, subject.goods?.skuId),
    },
    bar: { text: '评价', kind: 'main' },
  },
  [OperationCode.logistics]: {
    order: { text: '查看物流', kind: 'outline', act: (subject) => openLogistics(idOf(subject)) },
    bar: { text: '查看物流', kind: 'outline' },
    refund: { text: '查看物流', kind: 'main', act: ({ id }) => openLogisticsRefund(id) },
  },
  [OperationCode.refund]: { order: { text: '退款', kind: 'plain', act: askForMoney } },
  [OperationCode.return]: { order: { text: '申请售后', kind: 'plain', act: askForMoney } },
  [OperationCode.refundUnderWay]: { order: { text: '退款中', kind: 'plain', act: showRefund } },
  [OperationCode.sendBack]: { refund: { text: '退货', kind: 'main', act: ({ id }) => openRefundGoods(id) } },
  [OperationCode.withdrawRefund]: { refund: { text: '撤销申请', kind: 'plain', act: withdrawRefund } },
  [OperationCode.changeRefund]: {
    refund: { text: '修改申请', kind: 'plain', act: ({ record }) => openRefundModify(record) },
  },
  [OperationCode.refunded]: { order: { text: '退款成功', kind: 'plain', act: showRefund } },
  [OperationCode.refundRefused]: { order: { text: '退款失败', kind: 'plain', act: showRefund } },
  [OperationCode.showCodes]: {
    order: {
      text: '查看票码',
      kind: 'plain',
      act: (subject) => {
        const id = idOf(subject);
        if (subject.order.goodsType === GoodsType.busTickets) openOrderTickets(id);
        else openTicketDetail(id);
      },
    },
    bar: { text: '查看票码', kind: 'plain' },
  },
  [OperationCode.delete]: {
    order: {
      text: '删除订单',
      kind: 'plain',
      act: change(OperationCode.delete, '确认删除订单?', deleteOrder, () => 'gone'),
    },
    bar: { text: '删除订单', kind: 'plain' },
  },
  [OperationCode.commentOnTrial]: {
    order: {
      text: '试客评价',
      kind: 'main',
      act: (subject) => openTrialCommentary(idOf(subject), subject.pagesToClose),
    },
    bar: { text: '试客评价', kind: 'main' },
  },
};

/** Hears what an operation has done. Until that has ended, the button is busy, and no other does anything. */
type After = (outcome: OperationOutcome) => unknown;

const button = <Subject>(
  { text, kind }: Button,
  { act }: Act<Subject>,
  subject: Subject,
  after: After,
  isSmall = false,
) =>
  html`<x-tap-button
    kind=${kind}
    ?small=${isSmall}
    .act=${() => submitOnce(async () => after((await act(subject)) || undefined))}
    >${text}</x-tap-button
  >`;

/** A button for each operation that the place has a word for: below an order or its goods, or at the end of its page. */
export const orderButtons = (
  codes: readonly number[],
  subject: OrderSubject,
  after: After,
  place: 'order' | 'bar' = 'order',
): TemplateResult[] =>
  codes.flatMap((code) => {
    const operation = operations[code as OperationCode];
    const look = operation?.[place];
    return look && operation.order ? [button(look, operation.order, subject, after, place === 'order')] : [];
  });

/** As above, for a refund's page. */
export const refundButtons = (
  codes: readonly number[],
  subject: RefundSubject,
  after: After,
): TemplateResult[] =>
  codes.flatMap((code) => {
    const operation = operations[code as OperationCode]?.refund;
    return operation ? [button(operation, operation, subject, after)] : [];
  });
