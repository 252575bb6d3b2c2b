import { html } from 'lit';
import { Operation } from '../../contract/orders';
import { carriers, refundProcess, returnGoods } from '../../contract/refunds';
import { appPlaces } from '../../domain/places/appPlaces';
import { shownRefund } from '../../domain/results/openShopResults';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { list, text, wholes } from '../../framework/server/sent';
import { pickPhotos } from '../../framework/server/uploadPhotos';
import { KQListBox } from '../../framework/widgets/forms/KQListBox';
import { PhotoPicker } from '../../framework/widgets/forms/PhotoPicker';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';

const REFUND_ID = shownRefund.openedFor() ?? '';

const carrier = withValues(new KQListBox(), {
  label: '物流公司',
  wanted: '选择物流',
  async ask() {
    const companies = list((await post(carriers, {}))?.LIST);
    if (!companies.length) return undefined;
    return companies.map(({ COMPANY_ID, COMPANY_NAME }) => ({
      id: text(COMPANY_ID),
      name: text(COMPANY_NAME),
    }));
  },
});

const photos = withValues(new PhotoPicker(), { pick: pickPhotos });

startFormPage<'number'>({
  places: appPlaces,
  fields: () => html`
    <div class="card">
      ${carrier}
      <input-row
        name="number"
        label="物流单号"
        placeholder="见快递单"
        maxlength="40"
        .check=${(typed: string) => (typed ? undefined : '请输入物流单号')}
      ></input-row>
    </div>
    <h2>照片（选填）</h2>
    <div class="card inside">${photos}</div>
  `,
  button: '确认退货',
  bottom: true,
  async send({ number }) {
    const parcel = { COMPANY_ID: carrier.chosen!.id, LOGISTICS_NO: number, PICS: [...photos.photos] };
    const isTaken = await post(
      returnGoods,
      { REFUND_ID, ...parcel },
      // The city waits for the goods as long as it offers to take them back.
      {
        findOut: () =>
          findIn(refundProcess, { REFUND_ID }, ({ OP }) => !wholes(OP).includes(Operation.sendBack) && {}),
      },
    );
    if (isTaken) await toastAndGoBack('退货成功', undefined, 'backtorefresh=1');
  },
});
