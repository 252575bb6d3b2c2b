import { html } from 'lit';
import { OrderState, orderDetail, orderList } from '../../contract/orders';
import { SYSTEM_CODES } from '../../contract/replyCodes';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { onSeenAgain } from '../../framework/runtime/visit';
import { withValues } from '../../framework/runtime/withValues';
import { type CallFailure, KQException } from '../../framework/server/failures';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { recommendGoods } from '../goods/recommendGoods';
import { appPlaces } from '../places/appPlaces';
import { askOrder } from './askOrder';
import { type Order, readOrder } from './Order';
import './OrderListOrderModule';
import type { OperationOutcome } from './OrderSubject';
import { goOnPaying } from './operations';

const tabs = [
  { title: '全部', own: {} },
  { title: '待付款', empty: '没有待付款的订单', own: { ORDER_STATE: OrderState.unpaid } },
  { title: '待发货', empty: '没有待发货的订单', own: { ORDER_STATE: OrderState.toBeSent } },
  { title: '已发货', empty: '没有已发货的订单', own: { ORDER_STATE: OrderState.sent } },
  { title: '待评价', empty: '没有待评价的订单', own: { ORDER_STATE: OrderState.toBeCommented } },
] as const;

/** The order that the user has touched last: it may be another when they come back. */
const touchedOrder = textHandOver('fvhoeafo3bofabfaslcblbl3', 'user');

/** Nobody has asked for more than a look: only what concerns the whole app is worth a word. */
const isOfNoConcern = (failure: CallFailure): boolean =>
  failure instanceof KQException && !failure.code.startsWith(SYSTEM_CODES);

/** Starts the list of all orders, with a tab for each state in which something is due. */
export function startOrderListPage(): void {
  const select = Number(new URLSearchParams(location.search).get('select'));
  const page = startListPage({
    call: orderList,
    tabs,
    selected: tabs[select] ? select : 0,
    read: (sent) => readOrder(sent),
    // A copy, because an order that has changed is still the same row.
    row: (order) => html`<order-list-order-module
      .order=${{ ...order }}
      .settle=${(outcome: OperationOutcome) => settle(order, outcome)}
      @click=${() => touchedOrder.leave(order.id)}
    ></order-list-order-module>`,
    empty: '还没有订单',
    look: 'cards',
    recommended: recommendGoods('猜你喜欢'),
    places: appPlaces,
  });

  /** What was asked last of each order: the answer to an older question comes too late. */
  const questions = new WeakMap<Order, symbol>();

  /** Asks how an order stands. One that has left the tab's state leaves the tab. */
  const renew = async (order: Order, quiet = false): Promise<void> => {
    const { list, selected } = page;
    const question = Symbol();
    questions.set(order, question);
    const now = await askOrder(orderDetail, order, readOrder, { quiet, onFailure: isOfNoConcern });
    if (question !== questions.get(order)) return;
    if (now === null) {
      touchedOrder.forget();
      list.removeItem(order);
    }
    if (!now) return;
    withValues(order, now);
    const { own } = tabs[selected]!;
    if ('ORDER_STATE' in own && own.ORDER_STATE !== order.state) list.removeItem(order);
    else list.redrawRows();
  };

  const settle = async (order: Order, outcome: OperationOutcome) => {
    if (outcome === 'gone') page.list.removeItem(order);
    // Of what they have done the user has heard.
    if (outcome === 'changed') await renew(order, true);
  };

  goOnPaying();

  onSeenAgain(() => {
    const touched = page.list.items.find(({ id }) => id === touchedOrder.read());
    if (touched) renew(touched);
  });
}
