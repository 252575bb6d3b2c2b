import { drawOrderDetail, type Order, orderDetail } from '../../contract/orders';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { beansOf } from '../../domain/orders/beansOf';
import { moneyOf } from '../../domain/orders/moneyOf';
import {
  type OrderHandOver,
  openOrderDetail,
  shownGoodsType,
  shownOrder,
  shownOrderKind,
} from '../../domain/orders/openOrderDetail';
import { paymentName } from '../../domain/pay/paymentName';
import { mayBePaid } from '../../domain/pay/purchaseUnderWay';
import { OrderListPlace } from '../../domain/places/shopPlaces';
import { closedResult } from '../../domain/results/closedResult';
import type { Result } from '../../domain/results/Result';
import type { ResultPageOptions } from '../../domain/results/startResultPage';
import { confirming, notFound } from '../../domain/results/unsure';
import { openTryLuckResult } from '../../domain/trials/openTrialPages';
import { openTicketDetail } from '../../domain/wallet/openWalletPages';
import { goToPlace } from '../../framework/page/moduleLoader';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import type { PaymentOutcome } from '../../framework/runtime/phone/payment';
import { goHome } from '../../framework/runtime/places/routers';
import { beansText, shortYuanText } from '../../framework/runtime/texts/money';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { post } from '../../framework/server/post';
import { fen, number, type Sent, text, whole } from '../../framework/server/sent';

/** What differs between the orders of the shop once they are paid. */
interface PaidKind {
  /** The tab of the app's home that they come from. */
  homeTab: number;
  call: typeof orderDetail;
  open(order: OrderHandOver): void;
  /** Where that is not what the order says. */
  paidWith?(order: Sent<Order>): string;
}

export const paidKinds = {
  sent: { homeTab: 1, call: orderDetail, open: openOrderDetail },
  /** Who fetches goods needs their codes. */
  offline: { homeTab: 1, call: orderDetail, open: ({ id }) => openTicketDetail(id) },
  trial: {
    homeTab: 2,
    call: orderDetail,
    open: openOrderDetail,
    // Staff cards pay for no trial.
    paidWith: (order) => (order.PAYMENT === 'STAFFCARD' ? '' : paymentName(order)),
  },
  draw: { homeTab: 2, call: drawOrderDetail, open: ({ id }) => openTryLuckResult(id) },
} satisfies Record<string, PaidKind>;

/** Yuan as they come. A number that the server has counted with may have a long tail. */
const yuan = (amount: unknown): string =>
  text(amount) && `${typeof amount === 'number' ? shortYuanText(fen(amount)) : text(amount)}元`;

function amounts(order: Sent<Order>): Partial<Result> {
  const { PAY_FEE } = order;
  const LIST_PRICE = listPriceAbove(0, order.LIST_PRICE);
  const beans = beansOf(order);
  // With carriage an order may cost more than its goods.
  return beans === undefined
    ? {
        amount: yuan(PAY_FEE),
        listPrice: yuan(LIST_PRICE),
        hasSaved: Boolean(listPriceAbove(PAY_FEE, LIST_PRICE)),
      }
    : { amount: beansText(beans), listPrice: yuan(whole(LIST_PRICE, 0) || ''), hasSaved: true };
}

const failed: Result = {
  state: 'failure',
  title: '支付失败',
  barTitle: '支付失败',
  note: '订单已保留，也可以在“我的订单”里继续支付',
  buttons: [
    { text: '返回', act: () => fire(new ModuleBackEvent()) },
    { text: '我的订单', act: () => goToPlace(OrderListPlace) },
  ],
  isOpen: true,
};

/** Tells what became of the payment of an order: at first what the phone has said, then what the city says. */
export function paidOrder(kind: PaidKind, outcome: PaymentOutcome): ResultPageOptions {
  const id = shownOrder.openedFor() ?? '';
  const orderKind = number(shownOrderKind.openedFor());
  const rows = (order: Sent<Order> = {}) => [
    { label: '付款方式', value: (kind.paidWith ?? paymentName)(order) },
    { label: '创建时间', value: serverTimeText(text(order.CREATE_TIME), 'yyyy-MM-dd HH:mm') },
    { label: '订单编号', value: text(order.ORDER_ID) || id },
  ];
  const filledRows = (order?: Sent<Order>) => rows(order).filter(({ value }) => value);
  const buttons = (isPaid: boolean, order: Sent<Order> = {}) => {
    const goodsType = whole(order.STYPE, number(shownGoodsType.openedFor()));
    const open = isPaid ? kind.open : openOrderDetail;
    return [
      { text: '返回首页', act: () => goHome(kind.homeTab) },
      { text: '查看订单', act: () => open({ id, kind: orderKind, goodsType }) },
    ];
  };
  const paid: Result = {
    state: 'success',
    title: '支付成功',
    barTitle: '支付成功',
    amount: '',
    rows: rows(),
    adSlot: textGlobal('APP_PAYMENT_SUCCESS'),
    buttons: buttons(true),
  };
  const unsure = { rows: filledRows(), buttons: buttons(false) };
  const told = {
    paid: {
      known: paid,
      unanswered: { ...paid, rows: filledRows(), amount: undefined, note: '暂时查不到付款金额' },
    },
    'not paid': { known: failed },
    unknown: {
      known: { ...confirming, ...unsure },
      unanswered: {
        ...notFound,
        ...unsure,
        note: '如果已经付款，请稍后再查\n没有付款的订单可以在订单详情里继续支付',
      },
    },
  } satisfies Record<PaymentOutcome, ResultPageOptions>;
  return {
    ...told[outcome],
    async ask(options) {
      const order = id ? await post(kind.call, { ORDER_ID: id }, options) : undefined;
      // A yes that holds no order says as little as no answer.
      if (!order?.ORDER_ID) return undefined;
      const money = moneyOf(order);
      // Money takes its time, and an order that was not paid can be paid elsewhere.
      const isOpen = !money || money === 'unpaid';
      if (isOpen && outcome !== 'paid') {
        return money && outcome === 'not paid' && !mayBePaid(id) ? failed : undefined;
      }
      const known = { ...paid, rows: filledRows(order), buttons: buttons(money !== 'closed', order) };
      return money === 'closed' ? closedResult(known) : { ...known, ...amounts(order), isOpen };
    },
  };
}
