import { html } from 'lit';
import { type Order, orderDetail } from '../../contract/orders';
import { openOrderDetail, shownOrder } from '../../domain/orders/openOrderDetail';
import { paymentName } from '../../domain/pay/paymentName';
import type { Result } from '../../domain/results/Result';
import { patiently, type ResultPageOptions } from '../../domain/results/startResultPage';
import { openTicketDetail } from '../../domain/wallet/openWalletPages';
import { textGlobal } from '../../framework/runtime/globals';
import { beansText } from '../../framework/runtime/money';
import { goHome } from '../../framework/runtime/routers';
import { serverTimeText } from '../../framework/runtime/serverTime';
import { post } from '../../framework/server/post';
import { number, type Sent, text, whole } from '../../framework/server/sent';

const IN_BEANS = 1;

/** What differs between the orders of the shop once they are paid. */
interface PaidKind {
  /** The tab of the app's home that they come from. */
  homeTab: number;
  open(id: string, order?: Sent<Order>): void;
}

export const paidKinds = {
  sent: { homeTab: 1, open: (id) => openOrderDetail({ id, kind: 1, type: 0 }) },
  /** Who fetches goods needs their codes. */
  offline: { homeTab: 1, open: openTicketDetail },
  trial: {
    homeTab: 2,
    open: (id, order) => openOrderDetail({ id, kind: 5, type: number(order?.STYPE) }),
  },
} satisfies Record<string, PaidKind>;

function amounts({ PAY_MODE, PAY_FEE, POINTS, LIST_PRICE }: Sent<Order>): Partial<Result> {
  const isInBeans = whole(PAY_MODE) === IN_BEANS;
  const saves = isInBeans || number(LIST_PRICE) > number(PAY_FEE);
  return {
    amount: isInBeans ? beansText(number(POINTS)) : `${text(PAY_FEE)}元`,
    listPrice: saves ? `${text(LIST_PRICE)}元` : '',
  };
}

/** Tells of an order that was paid. When the phone could not say so, the city is asked first. */
export function paidOrder(kind: PaidKind, isUnsure: boolean): ResultPageOptions {
  const id = shownOrder.read() ?? '';
  const rows = (order: Sent<Order> = {}) => [
    { label: '付款方式', value: paymentName(order) },
    { label: '创建时间', value: serverTimeText(text(order.CREATE_TIME), 'yyyy-MM-dd HH:mm') },
    { label: '订单编号', value: text(order.ORDER_ID) || id },
  ];
  const buttons = (order?: Sent<Order>) => html`
    <x-tap-button kind="outline" @click=${() => goHome(kind.homeTab)}>返回首页</x-tap-button>
    <x-tap-button @click=${() => kind.open(id, order)}>查看订单</x-tap-button>
  `;
  const paid: Result = {
    state: 'success',
    title: '支付成功',
    barTitle: '支付成功',
    amount: '',
    rows: rows(),
    adSlot: textGlobal('APP_PAYMENT_SUCCESS'),
    buttons: buttons(),
  };
  const unsure = { barTitle: '支付结果', rows: rows().slice(-1), buttons: buttons() };
  return {
    known: isUnsure ? { ...unsure, state: 'waiting', title: '正在确认付款' } : paid,
    unanswered: isUnsure
      ? {
          ...unsure,
          state: 'unknown',
          title: '暂未查到付款结果',
          note: '如果已经付款，请稍后再查\n没有付款的订单可以在订单详情里继续支付',
        }
      : { ...paid, amount: undefined, note: '暂时查不到付款金额' },
    async ask() {
      const order = id ? await post(orderDetail, { ORDER_ID: id }, patiently) : undefined;
      // Below zero it waits for its money, or was closed without any.
      if (!order || (isUnsure && !(whole(order.ORDER_STATE) >= 0))) return undefined;
      return { ...paid, ...amounts(order), rows: rows(order), buttons: buttons(order) };
    },
  };
}
