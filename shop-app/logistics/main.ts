import { html } from 'lit';
import { orderLogistics } from '../../contract/orders';
import { refundLogistics } from '../../contract/refunds';
import { sentOrder } from '../../domain/orders/openLogistics';
import { postUnlessGone } from '../../domain/orders/postUnlessGone';
import { appPlaces } from '../../domain/places/appPlaces';
import { shownRefund } from '../../domain/results/openShopResults';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { readTracking } from './Tracking';
import './TrackingModule';

const isReturn = location.href.includes('logisticsrefund');
const id = (isReturn ? shownRefund : sentOrder).openedFor();

startDetailPage({
  async load() {
    if (!id) return null;
    const sent = isReturn
      ? await postUnlessGone(refundLogistics, { REFUND_ID: id })
      : await postUnlessGone(orderLogistics, { ORDER_ID: id });
    if (!sent) return sent;
    const tracking = readTracking(sent);
    return tracking.number || tracking.steps.length ? tracking : null;
  },
  show: (tracking) => html`<tracking-module .tracking=${tracking}></tracking-module>`,
  empty: '暂无物流信息',
  places: appPlaces,
});
