import { GroupState, OrderState, OrderType } from '../../contract/orders';
import type { Order } from './Order';

interface StateLook {
  word: string;
  colour: string;
}

const due = (word: string): StateLook => ({ word, colour: 'var(--dark-red)' });
const underWay = (word: string): StateLook => ({ word, colour: 'var(--dark-blue)' });
const over = (word: string): StateLook => ({ word, colour: 'var(--text-second)' });

const states: Record<number, StateLook> = {
  [GroupState.paidBack]: over('拼团失败'),
  [GroupState.failed]: over('拼团失败'),
  [OrderState.closed]: over('交易关闭'),
  [OrderState.unpaid]: due('等待支付'),
  [OrderState.done]: over('交易成功'),
  [OrderState.toBeSent]: underWay('等待卖家发货'),
  [OrderState.sent]: underWay('卖家已发货'),
  [OrderState.toBeCommented]: underWay('待评价'),
  [GroupState.waiting]: underWay('已付款，等待成团'),
};

/** Nobody sends anything before a draw, and who loses gets nothing. */
const drawStates: typeof states = {
  [OrderState.done]: over('已揭晓'),
  [OrderState.toBeSent]: underWay('等待揭晓'),
};

/** What lists say of an order's state, and the colour of the words. */
export const orderState = ({ kind, toldState }: Order): StateLook =>
  (kind === OrderType.draw && drawStates[toldState]) || (states[toldState] ?? over(''));
