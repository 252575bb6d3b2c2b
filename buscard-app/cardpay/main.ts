import { html } from 'lit';
import { applicationFee, payApplication } from '../../contract/applications';
import type { KQPayType } from '../../contract/payTypes';
import { namesAmount } from '../../domain/cards/amountRows';
import { applyRecordId } from '../../domain/cards/openCardPages';
import { CityPayChooseModule } from '../../domain/pay/CityPayChooseModule';
import { type OrderOutcome, payFor } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { interruptedPurchase } from '../../domain/pay/purchaseUnderWay';
import { toastLost } from '../../domain/pay/toastLost';
import { appPlaces } from '../../domain/places/appPlaces';
import { ECardPaySuccessPlace } from '../../domain/places/cardPlaces';
import { unsure } from '../../domain/results/unsure';
import { goToPlace } from '../../framework/page/moduleLoader';
import { startPage } from '../../framework/page/startPage';
import { toast } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { post } from '../../framework/server/post';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { NoData } from '../../framework/widgets/lists/NoData';
import { ApplicationFeeModule } from './ApplicationFeeModule';

const ends: Record<OrderOutcome, (payment: KQPayType) => unknown> = {
  paid: () => goToPlace(ECardPaySuccessPlace),
  unknown: () => goToPlace(unsure(ECardPaySuccessPlace)),
  'not paid': () => toast('支付失败'),
  lost: toastLost,
};

function startPayment(id: string): void {
  const application = { APPLY_RECORD_ID: id };
  const fee = withValues(new ApplicationFeeModule(), {
    async ask() {
      const sent = await post(applicationFee, application);
      // Nobody pays what they cannot see.
      return sent && namesAmount(sent) ? sent : undefined;
    },
  });
  const channels = new CityPayChooseModule();

  startFormPage({
    places: appPlaces,
    fields: () => html`
      <div class="card">${fee}</div>
      <h2>支付方式</h2>
      <div class="card">${channels}</div>
    `,
    button: '确认支付',
    bottom: true,
    async send() {
      const PAYMENT = channels.selected!;
      const pay = () => postOrder(payApplication, { ...application, PAYMENT });
      const outcome = await payFor(id, PAYMENT, pay);
      if (outcome) ends[outcome](PAYMENT);
    },
  });
  const interrupted = interruptedPurchase();
  if (interrupted?.orderId === id) ends.unknown(interrupted.payment);
}

const id = applyRecordId.openedFor();
if (id) startPayment(id);
else startPage({ places: appPlaces, view: withValues(new NoData(), { text: '没有待支付的办卡申请' }) });
