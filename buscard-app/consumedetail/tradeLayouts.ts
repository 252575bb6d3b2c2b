import type { TradeDetail } from '../../contract/trades';
import { filledText, type Sent, whole } from '../../framework/server/sent';

export type Fact = [label: string, value: string];
type Trade = Sent<TradeDetail>;

/** How a kind of trade is told in full. */
export interface TradeLayout {
  /** Where it differs from the title in the bill, which comes along. */
  title?: (trade: Trade, inBill: string) => string;
  /** By "STATE": 0 done, 1 under way, -1 taken back. One word where the state doesn't matter. */
  words: string | Partial<Record<number, string>>;
  /** As above, where in the end no money has moved. */
  failures?: Partial<Record<number, string>>;
  /** What there is to say before the times. */
  facts?: (trade: Trade) => Fact[];
  /** What its times are called. */
  times: { TRADE_TIME: string; PAY_TIME?: string };
  /** What its number is called by the city. */
  numberKey: 'TRADE_NO' | 'OUT_TRADE_NO';
}

const received: TradeLayout = {
  words: { 0: '收款成功', 1: '待收款' },
  failures: { [-1]: '收款失败' },
  times: { TRADE_TIME: '收款时间' },
  numberKey: 'TRADE_NO',
};

const recharged: TradeLayout = {
  words: { 0: '充值成功', 1: '待充值' },
  failures: { [-1]: '已提现', [-2]: '充值失败' },
  facts: ({ STATE, IS_OTHER, NICK_NAME, PAYMENT }) =>
    whole(STATE) === 0
      ? [
          ['代充用户', whole(IS_OTHER) === 1 ? filledText(NICK_NAME) : ''],
          ['支付方式', [4, 6].includes(whole(PAYMENT)) ? '微信支付' : '支付宝支付'],
        ]
      : [],
  times: { TRADE_TIME: '充值时间' },
  numberKey: 'TRADE_NO',
};

const paid: TradeLayout = {
  words: { 0: '支付成功', 1: '待支付', [-1]: '已退款' },
  times: { TRADE_TIME: '消费时间' },
  numberKey: 'TRADE_NO',
};

const paidAtMerchant: TradeLayout = {
  ...paid,
  title: ({ MERCHANT_NAME }, inBill) => [inBill, filledText(MERCHANT_NAME)].filter(Boolean).join('-'),
};

const ridden: TradeLayout = {
  ...paid,
  title: ({ ROUTE_NAME }, inBill) => filledText(ROUTE_NAME) || inBill,
  times: { TRADE_TIME: '乘车时间', PAY_TIME: '扣款时间' },
};

const meal: TradeLayout = { ...paid, title: ({ TITLE }, inBill) => filledText(TITLE) || inBill };
const mealFrozen: TradeLayout = { ...meal, words: '冻结金额', times: { TRADE_TIME: '冻结时间' } };
const mealUnfrozen: TradeLayout = { ...meal, words: '解冻金额', times: { TRADE_TIME: '解冻时间' } };

/** By the type of the trade whose money came back. */
const refundTitles: Partial<Record<number, string>> = {
  4: '微信APP支付充值退款',
  5: '支付宝支付充值退款',
  6: '微信JS支付充值退款',
  11: '员工卡退款',
  12: '线下消费退款',
  13: '乘车消费退款',
  14: '员工餐消费退款',
};

const refunded: TradeLayout = {
  title: ({ SOURCE_TYPE }) => refundTitles[whole(SOURCE_TYPE)] ?? '',
  words: { 0: '退款成功', 1: '退款中' },
  failures: { [-1]: '退款失败' },
  times: { TRADE_TIME: '退款时间' },
  numberKey: 'OUT_TRADE_NO',
};

const withdrawalTitles: Partial<Record<number, string>> = { 31: '销卡提现', 32: 'APP充值提现' };

const withdrawn: TradeLayout = {
  title: ({ SOURCE_TYPE }) => withdrawalTitles[whole(SOURCE_TYPE)] ?? '提现',
  words: { 0: '提现成功', 1: '提现中' },
  failures: { [-1]: '提现失败' },
  times: { TRADE_TIME: '提现时间' },
  numberKey: 'OUT_TRADE_NO',
};

/** By "TRADE_DETAIL_TYPE". */
export const tradeLayouts: Partial<Record<number, TradeLayout>> = {
  1: recharged,
  2: received,
  3: received,
  4: recharged,
  5: recharged,
  6: recharged,
  11: paid,
  12: paidAtMerchant,
  13: ridden,
  14: meal,
  21: refunded,
  22: refunded,
  23: refunded,
  24: refunded,
  31: withdrawn,
  32: withdrawn,
  41: mealFrozen,
  51: mealUnfrozen,
};
