import { orderDetail } from '../../contract/orders';
import { native } from '../../domain/bus/host/chooseHost';
import { moneyOf } from '../../domain/orders/moneyOf';
import { paymentName } from '../../domain/pay/paymentName';
import { closedResult } from '../../domain/results/closedResult';
import type { Result } from '../../domain/results/Result';
import { startResultPage } from '../../domain/results/startResultPage';
import { confirming, isUnsure, notFound } from '../../domain/results/unsure';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { type CallOptions, post } from '../../framework/server/post';

const address = new URLSearchParams(location.search);
const given = (key: string) => address.get(key) ?? '';

const goHome = () => native.Gohome();

const rows = (payment = given('pay')) => [
  ...(payment ? [{ label: '付款方式', value: payment }] : []),
  { label: '创建时间', value: given('time') },
  { label: '订单编号', value: given('number') },
];

const order: Result = {
  ...notFound,
  note: '以实际付款为准',
  rows: rows(),
  buttons: [{ text: '返回首页', act: goHome }],
};

const paid: Result = {
  ...order,
  state: 'success',
  title: '支付成功',
  barTitle: '支付成功',
  note: undefined,
  amount: `${given('money')}元`,
  adSlot: textGlobal('APP_CARD_RECHARGE_SUCCESS'),
};

/** The city's word counts: money that comes after the order has closed buys nothing. */
async function askMoney(options: CallOptions): Promise<Result | undefined> {
  const found = await post(orderDetail, { ORDER_ID: given('number') }, { ...options, quiet: true });
  const money = moneyOf(found);
  if (money === 'closed') return closedResult(paid);
  if (money !== 'paid' && isUnsure()) return undefined;
  const payment = given('pay') || (found && paymentName(found));
  return { ...paid, rows: rows(payment), isOpen: money !== 'paid' };
}

startResultPage({
  known: isUnsure() ? { ...order, ...confirming } : paid,
  unanswered: isUnsure() ? order : { ...paid, note: order.note },
  ask: askMoney,
  onMenuSelect: goHome,
});
setRightItem({ id: 1, text: '完成' });
