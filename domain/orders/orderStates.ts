import type { Order } from './Order';
import { DRAW } from './orderKinds';

interface StateLook {
  word: string;
  colour: string;
}

const due = (word: string): StateLook => ({ word, colour: 'var(--dark-red)' });
const underWay = (word: string): StateLook => ({ word, colour: 'var(--dark-blue)' });
const over = (word: string): StateLook => ({ word, colour: 'var(--text-second)' });

const states: Record<number, StateLook> = {
  [-4]: over('拼团失败'),
  [-3]: over('拼团失败'),
  [-2]: over('交易关闭'),
  [-1]: due('等待支付'),
  0: over('交易成功'),
  1: underWay('等待卖家发货'),
  2: underWay('卖家已发货'),
  3: underWay('待评价'),
  4: underWay('已付款，等待成团'),
};

/** Nobody sends anything before a draw, and who loses gets nothing. */
const drawStates: typeof states = { 0: over('已揭晓'), 1: underWay('等待揭晓') };

/** What lists say of an order's state, and the colour of the words. */
export const orderState = ({ kind, toldState }: Order): StateLook =>
  (kind === DRAW && drawStates[toldState]) || (states[toldState] ?? over(''));
