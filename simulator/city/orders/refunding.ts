import { OrderState } from '../../../contract/orders';
import { RefundState, RefundType } from '../../../contract/refunds';
import { TradeType } from '../../../contract/trades';
import { fenOf } from '../../../framework/runtime/texts/money';
import type { City } from '../answer';
import { orderNo } from '../orderNo';
import type { Refund } from './CityOrder';
import { giveBack } from './ordering';

const DAYS_TO_DECIDE = 1;
const DAYS_TO_PAY = 1;
const DAYS_FOR_A_PARCEL = 2;

/** What stores do when money is asked back: a step a day. */
export function refunding(city: City) {
  const payBack = (refund: Refund) => {
    const { order, goods, form } = refund;
    giveBack(goods);
    if (order.payment === 'STAFFCARD') {
      const payer = city.residents.users.find(({ orders }) => orders.includes(order))!;
      const card = payer.cards.find(({ kind }) => kind === 'zdk_staffcard');
      const time = city.now();
      card?.move({
        orderNo: orderNo(time),
        type: TradeType.onlineRefund,
        time,
        amount: fenOf(form.REFUND_FEE),
        title: '员工商城',
        source: TradeType.onlinePayment,
      });
    }
    if (!order.goods.every(({ refunds }) => refunds?.at(-1)?.state === RefundState.done)) return;
    order.state = OrderState.closed;
    order.form.onClosed?.();
  };

  const decide = (refund: Refund) => {
    const { REFUND_TYPE, PICS } = refund.form;
    if (REFUND_TYPE !== RefundType.moneyOnly)
      enter(refund, RefundState.toBeReturned, '请在7天内寄到：泓岭市云台区仓储路9号');
    else if (refund.order.state === OrderState.toBeSent || PICS.length) enter(refund, RefundState.approved);
    else enter(refund, RefundState.refused, '商品已经发出，只退款请上传照片说明');
  };

  /** Takes a refund into a state, from which it goes on by itself, unless something else happens first. */
  const enter = (refund: Refund, state: RefundState, memo = '', time = city.now()): void => {
    const step = { state, time, memo };
    refund.steps.unshift(step);
    const later = (days: number, act: () => void) =>
      city.later(days, () => {
        if (refund.steps[0] === step) act();
      });
    if (state === RefundState.asked) later(DAYS_TO_DECIDE, () => decide(refund));
    if (state === RefundState.toBeReturned && refund.parcel)
      later(DAYS_FOR_A_PARCEL, () => enter(refund, RefundState.approved, '卖家已收到退货'));
    if (state === RefundState.approved)
      later(DAYS_TO_PAY, () => enter(refund, RefundState.done, '款项已原路退回'));
    if (state === RefundState.done) payBack(refund);
  };
  return enter;
}
