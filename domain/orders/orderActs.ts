import type { ApiCall } from '../../contract/ApiCall';
import { GoodsType } from '../../contract/goods';
import { closeOrder, deleteOrder, Operation, orderDetail, receiveOrder } from '../../contract/orders';
import { closeRefund, RefundState, refundProcess } from '../../contract/refunds';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { findIn } from '../../framework/server/findIn';
import { post, unheard } from '../../framework/server/post';
import { whole } from '../../framework/server/sent';
import { openCommentary, openTrialCommentary } from '../comments/openCommentPages';
import {
  openRefundApplication,
  openRefundDetail,
  openRefundGoods,
  openRefundModify,
} from '../refunds/openRefundPages';
import { openReceiveResult } from '../results/openShopResults';
import { openOrderTickets } from '../tickets/openedTickets';
import { openTicketDetail } from '../wallet/openWalletPages';
import { isOffered } from './isOffered';
import type { OrderGoods } from './Order';
import type { OperationOutcome, OrderSubject, RefundSubject } from './OrderSubject';
import { openLogistics, openLogisticsRefund } from './openLogistics';
import { openOrderDetail } from './openOrderDetail';
import { payOrder, tellIfMayBePaid } from './payOrder';
import { postUnlessGone } from './postUnlessGone';

export { goOnPaying } from './payOrder';

/** What operations do. Pages load it after they have drawn the buttons. */
export type Acts<Subject> = {
  [Code in Operation]?: ((subject: Subject) => Promise<OperationOutcome>) | ((subject: Subject) => void);
};

/** The city takes the id of an order's part for that part alone. */
const idOf = ({ order, goods }: OrderSubject): string => goods?.orderId ?? order.id;

/** Asks the user, then the city. What that no longer offers to do has been done. */
const change =
  (
    operation: Operation,
    message: string,
    call: ApiCall<{ ORDER_ID: string }, unknown>,
    whenDone: (subject: OrderSubject) => OperationOutcome,
  ) =>
  async (subject: OrderSubject): Promise<OperationOutcome> => {
    if (!(await showDialog({ message }))) return undefined;
    const asked = { ORDER_ID: idOf(subject) };
    const findOut = async () => {
      const now = await postUnlessGone(orderDetail, asked, unheard);
      if (now === null) return {};
      return now?.ORDER_ID ? !isOffered(operation, now) && {} : undefined;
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

const cancel = change(Operation.cancel, '确定关闭订单?', closeOrder, () => 'changed');

export const orderActs: Acts<OrderSubject> = {
  [Operation.pay]: async ({ order }) => ((await payOrder(order)) ? 'changed' : undefined),
  [Operation.cancel]: async (subject) => (tellIfMayBePaid(subject.order) ? undefined : cancel(subject)),
  [Operation.receive]: change(Operation.receive, '确认收货?', receiveOrder, ({ order, pagesToClose }) => {
    openReceiveResult(order, pagesToClose);
    return undefined;
  }),
  [Operation.comment]: (subject) => openCommentary(idOf(subject), subject.pagesToClose, subject.goods?.skuId),
  [Operation.logistics]: (subject) => openLogistics(idOf(subject)),
  [Operation.refund]: askForMoney,
  [Operation.return]: askForMoney,
  [Operation.refundUnderWay]: showRefund,
  [Operation.refunded]: showRefund,
  [Operation.refundRefused]: showRefund,
  [Operation.showCodes]: (subject) => {
    const id = idOf(subject);
    if (subject.order.goodsType === GoodsType.busTickets) openOrderTickets(id);
    else openTicketDetail(id);
  },
  [Operation.delete]: change(Operation.delete, '确认删除订单?', deleteOrder, () => 'gone'),
  [Operation.commentOnTrial]: (subject) => openTrialCommentary(idOf(subject), subject.pagesToClose),
};

export const refundActs: Acts<RefundSubject> = {
  [Operation.logistics]: ({ id }) => openLogisticsRefund(id),
  [Operation.sendBack]: ({ id }) => openRefundGoods(id),
  [Operation.withdrawRefund]: withdrawRefund,
  [Operation.changeRefund]: ({ record }) => openRefundModify(record),
};
