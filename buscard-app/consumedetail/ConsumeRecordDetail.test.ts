import { expect, test } from 'vitest';
import type { TradeType } from '../../contract/trades';
import { readConsumeRecordDetail } from './ConsumeRecordDetail';

const sent = {
  PAY_FEE: '12.5',
  TRADE_TIME: '2024-06-05 08:07:09',
  TRADE_NO: 'T1',
  OUT_TRADE_NO: 'O1',
  STATE: 0,
};
const WHEN = '2024-06-05 08:07';

test.each<[string, TradeType, object, string[]]>([
  [
    'a ride',
    13,
    { ROUTE_NAME: '12路', PAY_TIME: '稍后' },
    ['12路', '-12.5', '支付成功', `乘车时间 ${WHEN}`, '扣款时间 稍后', '交易单号 T1'],
  ],
  [
    'a purchase that was paid back, at a merchant without a name',
    12,
    { STATE: -1, MERCHANT_NAME: 'null' },
    ['线下消费', '-12.5', '已退款', `消费时间 ${WHEN}`, '交易单号 T1'],
  ],
  [
    'a recharge by somebody else',
    4,
    { IS_OTHER: 1, NICK_NAME: '小满', PAYMENT: 6 },
    [
      '公交云卡充值',
      '+12.5',
      '充值成功',
      '代充用户 小满',
      '支付方式 微信支付',
      `充值时间 ${WHEN}`,
      '交易单号 T1',
    ],
  ],
  [
    'a recharge that failed has moved nothing',
    5,
    { STATE: -2, PAYMENT: 5 },
    ['公交云卡充值', '12.5', '充值失败', `充值时间 ${WHEN}`, '交易单号 T1'],
  ],
  [
    'a refund of nobody knows what',
    21,
    { SOURCE_TYPE: 2, STATE: 1 },
    ['', '+12.5', '退款中', `退款时间 ${WHEN}`, '交易单号 O1'],
  ],
  ['a withdrawal', 32, { SOURCE_TYPE: 9 }, ['提现', '-12.5', '提现成功', `提现时间 ${WHEN}`, '交易单号 O1']],
  [
    'money for a meal, frozen in any state',
    14,
    { MEAL_TYPE: 4, TITLE: '工作午餐', STATE: -1 },
    ['工作午餐', '-12.5', '冻结金额', `冻结时间 ${WHEN}`, '交易单号 T1'],
  ],
  ['a state that nobody knows', 2, { STATE: 7 }, ['公司福利', '', '', `收款时间 ${WHEN}`, '交易单号 T1']],
])('%s', (_, type, more, texts) => {
  const { title, amount, state, facts } = readConsumeRecordDetail(type, { ...sent, ...more });
  expect([title, amount, state, ...facts.map((fact) => fact.join(' '))]).toEqual(texts);
});
