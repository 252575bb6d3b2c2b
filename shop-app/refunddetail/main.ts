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
import '../../framework/widgets/buttons/XTapButton';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import type { ListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/lists/StepList';
import { type Refund, readRefund } from './Refund';
import './RefundDetailView';
import { refundBanner } from './refundBanner';

// Another page may leave another refund before this one is seen again.
const id = shownRefund.openedFor();

/** How far the refund has come, as the city said last. */
let known: Parameters<typeof readRefund>[2];

const view: ListPage<Refund> = startDetailPage({
  async load() {
    if (!id) return null;
    const [detail, process] = await Promise.all([
      postUnlessGone(refundDetail, { REFUND_ID: id }),
      postUnlessGone(refundProcess, { REFUND_ID: id }),
    ]);
    if (detail === null || process === null) return null;
    if (!detail) return undefined;
    known = process ?? known;
    const refund = readRefund(id, detail, known);
    setTitle(refund.isReturn ? '退货退款详情' : '退款详情');
    return refund;
  },
  show: (refund) => html`
    ${refund.steps ? html`<order-state-module .state=${refundBanner(refund)}></order-state-module>` : nothing}
    <refund-detail-view .refund=${refund}></refund-detail-view>
    <section>
      <h2>${refund.isReturn ? '退货退款流程' : '退款流程'}</h2>
      ${
        refund.steps
          ? html`<step-list .steps=${refund.steps}></step-list>`
          : html`<x-tap-button kind="text" .act=${() => view.list.refreshAllPages()}>重试</x-tap-button>`
      }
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
});
