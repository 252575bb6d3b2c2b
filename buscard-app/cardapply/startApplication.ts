import { html } from 'lit';
import { applyForCard, cardTypeInfo } from '../../contract/applications';
import { openPayPage } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { toast } from '../../framework/runtime/toast';
import { ask, post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { applicantRows, readApplicant } from './applicantRows';
import { readCardOffer } from './CardOffer';
import { CardOfferModule } from './CardOfferModule';
import { photoCells } from './photoCells';

const MOST_CHARACTERS = 60;

const SIDE_BY_SIDE = `
  display: grid;
  grid-template-columns: repeat(auto-fit, minmax(calc(290 * var(--px)), 1fr));
  gap: calc(30 * var(--px));
`;

function addressFault(address: string): string {
  if (!address) return '请输入您的邮寄地址';
  return address.length > MOST_CHARACTERS ? `邮寄地址内容不得多于${MOST_CHARACTERS}个字符` : '';
}

/** Starts the form for a new card. */
export function startApplication(cardType: string): void {
  const offer = Object.assign(new CardOfferModule(), {
    async ask() {
      const info = await post(cardTypeInfo, { CARD_TYPE: cardType });
      return info && readCardOffer(info);
    },
  });
  const photos = photoCells(cardType);
  /** The last application. Who comes back and sends the same again pays that one, and makes no second. */
  let made = { form: '', id: '' };

  startFormPage<'REAL_NAME' | 'PHONE_NO' | 'ID_CARD_NUMBER' | 'ADDR'>({
    places: appPlaces,
    fields: () => html`
      <div class="card">
        ${applicantRows}
        <input-row
          name="ADDR"
          label="邮寄地址"
          lines="2"
          placeholder="请输入邮寄地址"
          autocomplete="street-address"
          .check=${addressFault}
        ></input-row>
      </div>
      <div class="card inside" style=${SIDE_BY_SIDE}>${photos.map(({ cell }) => cell)}</div>
      ${offer}
    `,
    button: '提交申请',
    bottom: true,
    async send(values) {
      const application = {
        ...offer.request,
        ...readApplicant(values),
        ADDR: values.ADDR,
        CARD_TYPE: Number(cardType),
        ID_CARD_PHOTO: '',
        ...Object.fromEntries(photos.map(({ key, cell }) => [key, cell.address])),
      };
      const form = JSON.stringify(application);
      if (form !== made.form) {
        const reply = await ask(applyForCard, application);
        // The fees may have changed.
        if (reply && !reply.ok) offer.load();
        if (!reply?.ok) return;
        made = { form, id: text(reply.body.APPLY_RECORD_ID) };
        toast('提交成功');
      }
      openPayPage(made.id);
    },
  });
}
