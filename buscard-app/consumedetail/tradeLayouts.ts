import { type TradeDetail, TradeState, TradeType } from '../../contract/trades';
import { isWechatRecharge } from '../../domain/cards/isWechatRecharge';
import { isYes, type Sent, text, whole } from '../../framework/server/sent';

export type Fact = [label: string, value: string];
type Trade = Sent<TradeDetail>;

/** How a kind of trade is told in full. */
interface TradeLayout {
  /** Where it differs from the title in the bill, which comes along. */
  title?: (trade: Trade, inBill: string) => string;
  /** By the state. One word where the state doesn't matter. */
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
  words: { [TradeState.done]: '收款成功', [TradeState.underWay]: '待收款' },
  failures: { [TradeState.takenBack]: '收款失败' },
  times: { TRADE_TIME: '收款时间' },
  numberKey: 'TRADE_NO',
};

const recharged: TradeLayout = {
  words: { [TradeState.done]: '充值成功', [TradeState.underWay]: '待充值' },
  failures: { [TradeState.takenBack]: '已提现', [TradeState.failed]: '充值失败' },
  facts: ({ STATE, IS_OTHER, NICK_NAME, PAYMENT }) =>
    whole(STATE) === TradeState.done
      ? [
          ['代充用户', isYes(IS_OTHER) ? text(NICK_NAME) : ''],
          ['支付方式', isWechatRecharge(PAYMENT) ? '微信支付' : '支付宝支付'],
        ]
      : [],
  times: { TRADE_TIME: '充值时间' },
  numberKey: 'TRADE_NO',
};

const paid: TradeLayout = {
  words: { [TradeState.done]: '支付成功', [TradeState.underWay]: '待支付', [TradeState.takenBack]: '已退款' },
  times: { TRADE_TIME: '消费时间' },
  numberKey: 'TRADE_NO',
};

const paidAtMerchant: TradeLayout = {
  ...paid,
  title: ({ MERCHANT_NAME }, inBill) => [inBill, text(MERCHANT_NAME)].filter(Boolean).join('-'),
};

const ridden: TradeLayout = {
  ...paid,
  title: ({ ROUTE_NAME }, inBill) => text(ROUTE_NAME) || inBill,
  times: { TRADE_TIME: '乘车时间', PAY_TIME: '扣款时间' },
};

const meal: TradeLayout = { ...paid, title: ({ TITLE }, inBill) => text(TITLE) || inBill };
const mealFrozen: TradeLayout = { ...meal, words: '冻结金额', times: { TRADE_TIME: '冻结时间' } };
const mealUnfrozen: TradeLayout = { ...meal, words: '解冻金额', times: { TRADE_TIME: '解冻时间' } };

/** By the type of the trade whose money came back. */
const refundTitles: Partial<Record<number, string>> = {
  [TradeType.wechatRecharge]: '微信APP支付充值退款',
  [TradeType.alipayRecharge]: '支付宝支付充值退款',
  [TradeType.wechatPageRecharge]: '微信JS支付充值退款',
  [TradeType.onlinePayment]: '员工卡退款',
  [TradeType.merchantPayment]: '线下消费退款',
  [TradeType.ride]: '乘车消费退款',
  [TradeType.meal]: '员工餐消费退款',
};

const refunded: TradeLayout = {
  title: ({ SOURCE_TYPE }) => refundTitles[whole(SOURCE_TYPE)] ?? '',
  words: { [TradeState.done]: '退款成功', [TradeState.underWay]: '退款中' },
  failures: { [TradeState.takenBack]: '退款失败' },
  times: { TRADE_TIME: '退款时间' },
  numberKey: 'OUT_TRADE_NO',
};

const withdrawalTitles: Partial<Record<number, string>> = {
  [TradeType.closingWithdrawal]: '销卡提现',
  [TradeType.rechargeWithdrawal]: 'APP充值提现',
};

const withdrawn: TradeLayout = {
  title: ({ SOURCE_TYPE }) => withdrawalTitles[whole(SOURCE_TYPE)] ?? '提现',
  words: { [TradeState.done]: '提现成功', [TradeState.underWay]: '提现中' },
  failures: { [TradeState.takenBack]: '提现失败' },
  times: { TRADE_TIME: '提现时间' },
  numberKey: 'OUT_TRADE_NO',
};

export const tradeLayouts: Partial<Record<number, TradeLayout>> = {
  [TradeType.recharge]: recharged,
  [TradeType.benefit]: received,
  [TradeType.received]: received,
  [TradeType.wechatRecharge]: recharged,
  [TradeType.alipayRecharge]: recharged,
  [TradeType.wechatPageRecharge]: recharged,
  [TradeType.onlinePayment]: paid,
  [TradeType.merchantPayment]: paidAtMerchant,
  [TradeType.ride]: ridden,
  [TradeType.meal]: meal,
  [TradeType.rideRefund]: refunded,
  [TradeType.merchantRefund]: refunded,
  [TradeType.mealRefund]: refunded,
  [TradeType.onlineRefund]: refunded,
  [TradeType.closingWithdrawal]: withdrawn,
  [TradeType.rechargeWithdrawal]: withdrawn,
  [TradeType.mealFrozen]: mealFrozen,
  [TradeType.mealUnfrozen]: mealUnfrozen,
};
