import { html } from 'lit';
import { applicationFee, payApplication } from '../../contract/applications';
import { cardApplication } from '../../contract/cards';
import { applyRecordId } from '../../domain/cards/openCardPages';
import { CityPayChooseModule } from '../../domain/pay/CityPayChooseModule';
import { type OrderOutcome, orderAndPay } from '../../domain/pay/orderAndPay';
import { postOrder } from '../../domain/pay/postOrder';
import { appPlaces } from '../../domain/places/appPlaces';
import { ECardPaySuccessPlace } from '../../domain/places/cardPlaces';
import type { PaymentOutcome } from '../../framework/runtime/phone/payment';
import { toast } from '../../framework/runtime/toast';
import { goToPlace } from '../../framework/server/moduleLoader';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import { startPage } from '../../framework/server/startPage';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { NoData } from '../../framework/widgets/lists/NoData';
import { ApplicationFeeModule } from './ApplicationFeeModule';

const UNPAID = 0;

/** Pays an application. What was paid once is not paid again by who comes back. */
function startPayment(id: string): void {
  const application = { APPLY_RECORD_ID: id };
  const fee = Object.assign(new ApplicationFeeModule(), { ask: () => post(applicationFee, application) });
  const channels = new CityPayChooseModule();
  let outcome: OrderOutcome | undefined;

  /** When the phone doesn't say, the city knows. */
  async function askOutcome(): Promise<PaymentOutcome> {
    const state = text((await post(cardApplication, application))?.APPLY_STATE);
    if (!state) return 'unknown';
    return Number(state) === UNPAID ? 'not paid' : 'paid';
  }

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
      if (outcome !== 'paid' && outcome !== 'unknown') {
        outcome = await orderAndPay(PAYMENT, () => postOrder(payApplication, { ...application, PAYMENT }));
      }
      if (outcome === 'unknown') outcome = await askOutcome();
      if (outcome === 'paid') goToPlace(ECardPaySuccessPlace);
      if (outcome === 'not paid') toast('支付失败');
    },
  });
}

const id = applyRecordId.read();
if (id) startPayment(id);
else startPage({ places: appPlaces, view: Object.assign(new NoData(), { text: '没有待支付的办卡申请' }) });
