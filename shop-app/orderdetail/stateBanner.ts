import { GoodsType } from '../../contract/goods';
import { GroupState, OrderState, OrderType } from '../../contract/orders';
import type { StateBanner } from '../../domain/orders/OrderStateModule';
import {
  chatIcon,
  failIcon,
  luckyIcon,
  successIcon,
  timeIcon,
  truckIcon,
} from '../../framework/widgets/icons/icons';
import { payCountdown, receiptCountdown } from './countdown';
import type { OrderDetail } from './OrderDetail';

const banners: Record<number, (order: OrderDetail) => StateBanner> = {
  [GroupState.paidBack]: () => ({
    icon: failIcon,
    title: '拼团失败，退款成功',
    hint: '好可惜，再去看看其他商品吧!',
  }),
  [GroupState.failed]: () => ({
    icon: failIcon,
    title: '拼团失败，等待退款',
    hint: '退款将在三个工作日内退回您的账户',
  }),
  [OrderState.closed]: () => ({ icon: failIcon, title: '交易关闭' }),
  [OrderState.unpaid]: ({ payDeadline }) => ({
    icon: timeIcon,
    title: '等待买家付款',
    hint: payCountdown(payDeadline),
  }),
  [OrderState.done]: () => ({ icon: successIcon, title: '交易成功' }),
  [OrderState.toBeSent]: () => ({ icon: timeIcon, title: '等待卖家发货', hint: '卖家正在准备您的商品' }),
  [OrderState.sent]: ({ receiptDeadline }) => ({
    icon: truckIcon,
    title: '卖家已发货',
    hint: receiptCountdown(receiptDeadline),
  }),
  [OrderState.toBeCommented]: () => ({
    icon: chatIcon,
    title: '交易成功',
    hint: '说说商品怎么样，给其他买家参考',
  }),
  [GroupState.waiting]: () => ({
    icon: timeIcon,
    title: '已支付，等待成团',
    hint: '快找更多小伙伴来参加团购吧！',
  }),
};

/** Nobody sends anything before a draw, and who loses gets nothing. */
const drawBanners: typeof banners = {
  [OrderState.done]: () => ({ icon: luckyIcon, title: '已揭晓' }),
  [OrderState.toBeSent]: () => ({ icon: luckyIcon, title: '等待揭晓', hint: '参与人次满后揭晓' }),
};

/** Undefined for a state that nobody knows. */
export function stateBanner(order: OrderDetail): StateBanner | undefined {
  const { kind, goodsType, toldState } = order;
  if (goodsType === GoodsType.busTickets && kind === OrderType.withoutComments) return undefined;
  return ((kind === OrderType.draw && drawBanners[toldState]) || banners[toldState])?.(order);
}
