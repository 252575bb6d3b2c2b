import { html, nothing } from 'lit';
import { refundDetail, refundProcess } from '../../contract/refunds';
import '../../domain/orders/OrderStateModule';
import { refundButtons } from '../../domain/orders/operations';
import { postUnlessGone } from '../../domain/orders/postUnlessGone';
import { appPlaces } from '../../domain/places/appPlaces';
import { shownRefund } from '../../domain/results/openShopResults';
import { serviceRow } from '../../domain/service/serviceRow';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { withValues } from '../../framework/runtime/withValues';
import '../../framework/widgets/bars/BottomBar';
import { partNote } from '../../framework/widgets/lists/partNote';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import type { ListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/lists/StepList';
import { type Refund, readRefund } from './Refund';
import './RefundDetailView';
import { refundBanner } from './refundBanner';

const id = shownRefund.openedFor();

/** How far the refund has come, as the city said last. */
let known: Parameters<typeof readRefund>[2];
let isAsking = false;

function renderSteps({ steps, isReturn }: Refund) {
  if (steps && !steps.length) return nothing;
  return html`<section>
    <h2>${isReturn ? '退货退款流程' : '退款流程'}</h2>
    ${steps ? html`<step-list .steps=${steps}></step-list>` : partNote(isAsking, () => view.list.refreshAllPages())}
  </section>`;
}

const view: ListPage<Refund> = startDetailPage({
  async load() {
    if (!id) return null;
    isAsking = true;
    const process = postUnlessGone(refundProcess, { REFUND_ID: id }).finally(() => {
      isAsking = false;
    });
    const detail = await postUnlessGone(refundDetail, { REFUND_ID: id });
    if (!detail?.REFUND_TYPE) {
      // One "重试" serves for both.
      await process;
      // A yes that holds no refund says as little as no answer.
      return detail === null ? null : undefined;
    }
    const refund = readRefund(id, detail, known);
    setTitle(refund.isReturn ? '退货退款详情' : '退款详情');
    const complete = async () => {
      const now = await process;
      // Without steps it still says what can be done. A yes that says nothing is none.
      if (now && Object.keys(now).length) known = now;
      withValues(refund, readRefund(id, detail, known));
    };
    // At first there are the details to read. Later on all of it stays until there is news of all.
    if (known) await complete();
    else complete().then(() => view.list.redrawRows());
    return refund;
  },
  show: (refund) => html`
    <order-state-module .state=${refundBanner(refund, isAsking)}></order-state-module>
    <refund-detail-view .refund=${refund}></refund-detail-view>
    ${renderSteps(refund)}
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
