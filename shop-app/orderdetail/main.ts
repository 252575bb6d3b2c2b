import { html, nothing } from 'lit';
import { GoodsType } from '../../contract/goods';
import '../../domain/checkout/HasDefaultAddrInfoDisplay';
import { askOrder } from '../../domain/orders/askOrder';
import type { OperationOutcome } from '../../domain/orders/OrderSubject';
import { shownGoodsType, shownOrder, shownOrderKind } from '../../domain/orders/openOrderDetail';
import { goOnPaying, orderButtons } from '../../domain/orders/operations';
import { orderKindOf } from '../../domain/orders/orderKinds';
import '../../domain/orders/OrderStateModule';
import { appPlaces } from '../../domain/places/appPlaces';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { number } from '../../framework/server/sent';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/lists/ListRow';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { barOperations } from './barOperations';
import { type OrderDetail, readOrderDetail } from './OrderDetail';
import './OrderDetailStoreModule';
import './OrderServiceModule';
import { stateBanner } from './stateBanner';

const known = {
  id: shownOrder.openedFor() ?? '',
  kind: number(shownOrderKind.openedFor()),
  goodsType: number(shownGoodsType.openedFor()),
};

async function settle(outcome: OperationOutcome): Promise<void> {
  if (outcome === 'gone') await toastAndGoBack('订单已删除');
  if (outcome === 'changed') await page.list.refreshAllPages(true);
}

const row = (label: string, value: string) =>
  value ? html`<list-row compact label=${label} value=${value}></list-row>` : nothing;

function renderPrice(order: OrderDetail) {
  const { hasCarriage, hasCoupon } = orderKindOf(order);
  return html`<div>
    <div>
      ${row('支付方式', order.state < 0 ? '' : order.payment)}
      ${row('商品合计', order.goodsPrice)}
      ${row('运费', hasCarriage ? order.carriage : '')}
      ${row('优惠券', hasCoupon ? order.coupon : '')}
    </div>
    <list-row label="合计"><b class="price">${order.price}</b></list-row>
  </div>`;
}

function show(order: OrderDetail) {
  const state = stateBanner(order);
  const { address, goodsType } = order;
  return html`
    ${state ? html`<order-state-module .state=${state}></order-state-module>` : nothing}
    ${order.parts.map(
      (store) => html`<order-detail-store-module
        .order=${order}
        .store=${store}
        .settle=${settle}
      ></order-detail-store-module>`,
    )}
    ${
      address && goodsType === GoodsType.toAddress
        ? html`<has-default-addr-info-display fixed .address=${address}></has-default-addr-info-display>`
        : nothing
    }
    ${renderPrice(order)}
    <order-service-module></order-service-module>
    <div>${row('订单编号', order.id)}${row('创建时间', order.createdAt)}</div>
  `;
}

const page = startDetailPage({
  load: async (quiet) =>
    known.id ? askOrder(orderKindOf(known).call, known, readOrderDetail, { quiet }) : null,
  show,
  below([order]) {
    const buttons = order
      ? orderButtons(barOperations(order), { order, pagesToClose: 2 }, settle, 'bar')
      : [];
    return buttons.length ? html`<bottom-bar equal>${buttons}</bottom-bar>` : nothing;
  },
  empty: '没有找到这个订单',
  places: appPlaces,
});
goOnPaying();
