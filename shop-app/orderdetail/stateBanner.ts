import type { Order } from '../../domain/orders/Order';
import type { StateBanner } from '../../domain/orders/OrderStateModule';
import { BUS_TICKETS, DRAW, GROUP, PLAIN } from '../../domain/orders/orderKinds';
import {
  chatIcon,
  failIcon,
  luckyIcon,
  successIcon,
  timeIcon,
  truckIcon,
} from '../../framework/widgets/icons/icons';
import { payCountdown, receiptCountdown } from './countdown';

const banners: Record<number, (order: Order) => StateBanner> = {
  [-4]: () => ({ icon: failIcon, title: '拼团失败，退款成功', hint: '好可惜，再去看看其他商品吧!' }),
  [-3]: () => ({ icon: failIcon, title: '拼团失败，等待退款', hint: '退款将在三个工作日内退回您的账户' }),
  [-2]: () => ({ icon: failIcon, title: '交易关闭' }),
  [-1]: ({ payDeadline }) => ({ icon: timeIcon, title: '等待买家付款', hint: payCountdown(payDeadline) }),
  0: () => ({ icon: successIcon, title: '交易成功' }),
  1: () => ({ icon: timeIcon, title: '等待卖家发货', hint: '卖家正在准备您的商品' }),
  2: ({ receiptDeadline }) => ({
    icon: truckIcon,
    title: '卖家已发货',
    hint: receiptCountdown(receiptDeadline),
  }),
  3: () => ({ icon: chatIcon, title: '交易成功', hint: '说说商品怎么样，给其他买家参考' }),
  4: () => ({ icon: timeIcon, title: '已支付，等待成团', hint: '快找更多小伙伴来参加团购吧！' }),
};

/** Nobody sends anything before a draw, and who loses gets nothing. */
const drawBanners: typeof banners = {
  0: () => ({ icon: luckyIcon, title: '已揭晓' }),
  1: () => ({ icon: luckyIcon, title: '等待揭晓', hint: '参与人次满后揭晓' }),
};

/** Undefined for a state that nobody knows. */
export function stateBanner(order: Order): StateBanner | undefined {
  const { kind, goodsType, toldState } = order;
  // Tickets for the bus have a state in plain and in group orders alone.
  if (goodsType === BUS_TICKETS && kind !== PLAIN && kind !== GROUP) return undefined;
  return ((kind === DRAW && drawBanners[toldState]) || banners[toldState])?.(order);
}
