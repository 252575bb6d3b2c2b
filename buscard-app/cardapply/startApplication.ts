import { html } from 'lit';
import {
  type ApplicationRecord,
  applicationList,
  applyForCard,
  type CardApplicationForm,
  cardTypeInfo,
} from '../../contract/applications';
import { ApplicationState, cardApplication, IcCardType } from '../../contract/cards';
import { readApplicant } from '../../domain/cards/applicantRows';
import { openDetailPage, openPayPage, openRecordPage } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { closeWhenDone, noteDone } from '../../framework/page/closeWhenDone';
import { toast } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { KQException } from '../../framework/server/failures';
import { findEntry, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { type Sent, text } from '../../framework/server/sent';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { applicant } from './applicant';
import { readCardOffer } from './CardOffer';
import { CardOfferModule } from './CardOfferModule';
import { madeSince } from './madeSince';
import { photoCells } from './photoCells';
import { unlessRepeated } from './unlessRepeated';

const MOST_CHARACTERS = 60;

const ELDERS = `${IcCardType.elders}` as const;

const SIDE_BY_SIDE = `
  display: grid;
  grid-template-columns: repeat(auto-fit, minmax(calc(290 * var(--px)), 1fr));
  gap: calc(30 * var(--px));
`;

function addressFault(address: string): string {
  if (!address) return '请输入您的邮寄地址';
  return address.length > MOST_CHARACTERS ? `邮寄地址内容不得多于${MOST_CHARACTERS}个字符` : '';
}

const isUnpaid = saying({ APPLY_STATE: ApplicationState.unpaid });

/** Looks whether the newest application that fits is this one, and costs the same. */
async function findApplication(
  { CARD_TYPE, REAL_NAME, PHONE_NO, ID_CARD_NUMBER, ADDR }: CardApplicationForm,
  fee: CardOfferModule['chosen']['fee'],
  fits: (application: Sent<ApplicationRecord>) => boolean,
) {
  const isOfKind = saying({ CARD_TYPE });
  const newest = await findEntry(
    applicationList,
    { PAGE_INDEX: 1, PAGE_CAPACITY: 10 },
    (one) => isOfKind(one) && fits(one),
  );
  if (!newest) return newest;
  const asked = { APPLY_RECORD_ID: text(newest.APPLY_RECORD_ID) };
  const application = await post(cardApplication, asked, { quiet: true });
  return application && saying({ REAL_NAME, PHONE_NO, ID_CARD_NUMBER, ADDR, ...fee })(application) && asked;
}

/** Starts the form for a new card. */
export function startApplication(cardType: string): void {
  const offer = withValues(new CardOfferModule(), {
    async ask() {
      const info = await post(cardTypeInfo, { CARD_TYPE: cardType });
      return info && readCardOffer(info);
    },
  });
  const photos = photoCells(cardType);
  const apply = unlessRepeated(async (form: CardApplicationForm) => {
    const { chosen, isFree } = offer;
    const made = await post(applyForCard, form, {
      async findOut(_, sentAt) {
        const isRecent = madeSince(sentAt);
        if (isFree) return findApplication(form, chosen.fee, ({ APPLY_DATE }) => isRecent(APPLY_DATE));
        // An application that nobody pays comes to nothing: a city that doesn't tell holds nobody up.
        return (await findApplication(form, chosen.fee, isUnpaid)) ?? false;
      },
      onFailure(failure) {
        // The fees may have changed.
        if (failure instanceof KQException) offer.load();
        return false;
      },
    });
    if (made) toast('提交成功');
    return made;
  });

  startFormPage<'REAL_NAME' | 'PHONE_NO' | 'ID_CARD_NUMBER' | 'ADDR'>({
    places: appPlaces,
    fields: () => html`
      <div class="card">
        ${applicant}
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
      const made = await apply({
        ...offer.chosen.request,
        ...readApplicant(values),
        ADDR: values.ADDR,
        CARD_TYPE: cardType === ELDERS ? ELDERS : (Number(cardType) as IcCardType),
        ID_CARD_PHOTO: '',
        ...Object.fromEntries(photos.map(({ key, cell }) => [key, cell.address])),
      });
      if (!made) return;
      const id = text(made.APPLY_RECORD_ID);
      if (id && !offer.isFree) {
        // What was sent can be corrected here, until the phone loads the page anew.
        noteDone();
        openPayPage(id);
        return;
      }
      if (id) openDetailPage(id);
      else openRecordPage('0');
      await closeWhenDone();
    },
  });
}
