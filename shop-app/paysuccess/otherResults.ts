import { OrderType } from '../../contract/orders';
import { pointBalance } from '../../contract/points';
import { refundDetail } from '../../contract/refunds';
import {
  lastCommented,
  openCommentary,
  openTrialCommentary,
  takePopCount,
} from '../../domain/comments/openCommentPages';
import { shownOrder, shownOrderKind } from '../../domain/orders/openOrderDetail';
import { refundTypeName } from '../../domain/refunds/refundTypes';
import { shownRefund } from '../../domain/results/openShopResults';
import type { Result } from '../../domain/results/Result';
import type { ResultPageOptions } from '../../domain/results/startResultPage';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { removeAllRightItem } from '../../framework/runtime/phone/titleBar';
import { beansText } from '../../framework/runtime/texts/money';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { onSeenAgain } from '../../framework/runtime/visit';
import { post } from '../../framework/server/post';
import { number, text, whole, yuan } from '../../framework/server/sent';

const isOfKind = (kind: OrderType): boolean => whole(shownOrderKind.openedFor()) === kind;

/** Closes all pages above the list of orders, which the shell opens if it is not open. */
const ordersButton = {
  text: '返回订单列表',
  act: () => fire(new ModuleBackEvent('shop-app/orderlist.html')),
};

/** Goods have arrived: who wants to can say how they are. Then there is nothing left to do here. */
export function received(): ResultPageOptions {
  const pagesToClose = takePopCount() + 1;
  const orderId = shownOrder.openedFor() ?? '';
  const isCommented = () => lastCommented.read() === orderId;
  const comment = () => {
    const open = isOfKind(OrderType.trial) ? openTrialCommentary : openCommentary;
    open(orderId, pagesToClose);
  };
  onSeenAgain(() => isCommented() && fire(new ModuleBackEvent()));
  const commentButton = { text: '立即评价', act: comment };
  return {
    known: {
      state: 'success',
      title: '感谢您购买商品',
      barTitle: '确认收货',
      note: '收到商品后，请确认商品无损。\n如有问题请联系客服！',
      buttons:
        isOfKind(OrderType.withoutComments) || isCommented() ? [ordersButton] : [ordersButton, commentButton],
    },
  };
}

export function refundSubmitted(): ResultPageOptions {
  const id = shownRefund.openedFor() ?? '';
  const rows = (service = '', time = '') => [
    { label: '申请服务', value: service },
    { label: '申请时间', value: time },
    { label: '编号', value: id },
  ];
  const submitted: Result = {
    state: 'success',
    title: '提交成功',
    barTitle: '提交成功',
    amount: '',
    note: '卖家会尽快审核您的申请，请耐心等待...',
    rows: rows(),
    buttons: [ordersButton],
  };
  return {
    known: submitted,
    async ask(options) {
      const refund = await post(refundDetail, { REFUND_ID: id }, options);
      if (!refund?.REFUND_TYPE) return undefined;
      const service = refundTypeName(whole(refund.REFUND_TYPE));
      const time = serverTimeText(text(refund.CREATE_TIME), 'yyyy-MM-dd HH:mm');
      return { ...submitted, amount: yuan(refund.REFUND_FEE), rows: rows(service, time) };
    },
  };
}

/** Comments are rewarded: those on trials by their quality, others with beans at once. */
export function commented(): ResultPageOptions {
  removeAllRightItem();
  const thanks: Result = {
    state: 'success',
    title: '感谢您的评价',
    barTitle: '发布成功',
    adSlot: textGlobal('APP_PAYMENT_SUCCESS'),
    buttons: [ordersButton],
  };
  if (isOfKind(OrderType.trial)) {
    return { known: { ...thanks, note: '我们会根据您的试客评价的质量给予奖励' } };
  }
  const known = { ...thanks, note: '您的评价是其他用户的指南针！' };
  return {
    known: { ...known, amount: '' },
    unanswered: known,
    async ask(options) {
      const points = await post(pointBalance, {}, options);
      return points && { ...known, amount: `已有${beansText(number(points.USABLE_POINTS))}` };
    },
  };
}
