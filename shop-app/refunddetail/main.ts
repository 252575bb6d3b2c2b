import { html, nothing } from 'lit';
import { refundDetail, refundProcess } from '../../contract/refunds';
import '../../domain/orders/OrderStateModule';
import { refundButtons } from '../../domain/orders/operations';
import { postUnlessGone } from '../../domain/orders/postUnlessGone';
import { appPlaces } from '../../domain/places/appPlaces';
import { shownRefund } from '../../domain/results/openShopResults';
import { serviceRow } from '../../domain/service/serviceRow';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import '../../framework/widgets/bars/BottomBar';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import type { ListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/lists/StepList';
import { type Refund, readRefund } from './Refund';
import './RefundDetailView';
import { refundBanner } from './refundBanner';

// Another page may leave another refund before this one is seen again.
const id = shownRefund.read();

const view: ListPage<Refund> = startDetailPage({
  async load() {
    if (!id) return null;
    const [detail, process] = await Promise.all([
      postUnlessGone(refundDetail, { REFUND_ID: id }),
      postUnlessGone(refundProcess, { REFUND_ID: id }),
    ]);
    if (detail === null || process === null) return null;
    if (!detail || !process) return undefined;
    const refund = readRefund(id, detail, process);
    setTitle(refund.isReturn ? '退货退款详情' : '退款详情');
    return refund;
  },
  show: (refund) => html`
    <order-state-module .state=${refundBanner(refund)}></order-state-module>
    <refund-detail-view .refund=${refund}></refund-detail-view>
    <section>
      <h2>${refund.isReturn ? '退货退款流程' : '退款流程'}</h2>
      <step-list .steps=${refund.steps}></step-list>
    </section>
    ${serviceRow({ title: '退款详情', url: 'shop-app/refunddetail.html', data: id })}
  `,
  below: ([refund]) => {
    const after = (outcome?: string) => outcome === 'changed' && view.list.refreshAllPages();
    const buttons = refund ? refundButtons(refund.operations, refund, after) : [];
    return buttons.length ? html`<bottom-bar equal>${buttons}</bottom-bar>` : nothing;
  },
  empty: '没有找到这次售后申请',
  places: appPlaces,
  dropRepeatedAddress: true,
});
