import { html } from 'lit';
import { FORGOTTEN_TYPE, type LossReport, lossList, reportLoss } from '../../contract/applications';
import { IcCardType } from '../../contract/cards';
import { readApplicant } from '../../domain/cards/applicantRows';
import { appPlaces } from '../../domain/places/appPlaces';
import { ECardReissuePaySuccessPlace } from '../../domain/places/cardPlaces';
import { closeWhenDone } from '../../framework/page/closeWhenDone';
import { goToPlace } from '../../framework/page/moduleLoader';
import { md5Hex } from '../../framework/runtime/globals';
import { toast } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { findThere, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { ChooseModule } from '../../framework/widgets/forms/ChooseModule';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { applicant } from './applicant';
import { madeSince } from './madeSince';

const bikeRental = withValues(new ChooseModule<0 | 1>(), {
  label: '自行车租赁',
  options: [
    [0, '未开通'],
    [1, '已开通'],
  ],
  chosen: 0,
});

const lostCard = withValues(new ChooseModule<LossReport['CARD_TYPE']>(), {
  label: '挂失卡类型',
  options: [
    [IcCardType.ordinary, 'A卡'],
    [IcCardType.pupils, 'B卡(学生优惠卡)'],
    [IcCardType.elders, 'C卡(老年卡)'],
    [IcCardType.love, '爱心卡'],
    [FORGOTTEN_TYPE, '忘记卡类型'],
  ],
  chosen: IcCardType.ordinary,
});

async function report(form: LossReport) {
  const { CARD_NO = '', CARD_TYPE, RENT_BIKE } = form;
  const isAlike = saying({ CARD_NO, CARD_TYPE, RENT_BIKE });
  const reported = await post(reportLoss, form, {
    // The list names nobody: an older report may be another person's.
    deed: { form: md5Hex(JSON.stringify(form)) },
    findOut(_, sentAt) {
      const isRecent = madeSince(sentAt);
      return findThere(
        lossList,
        { PAGE_INDEX: 1, PAGE_CAPACITY: 10 },
        (one) => isAlike(one) && isRecent(one.LOSS_DATE),
      );
    },
  });
  if (reported) toast('提交成功');
  return reported;
}

/** Starts the form for a card that is lost. */
export function startLossReport(): void {
  startFormPage<'REAL_NAME' | 'PHONE_NO' | 'ID_CARD_NUMBER' | 'CARD_NO'>({
    places: appPlaces,
    fields: () => html`
      <div class="card">
        ${applicant}
        <input-row name="CARD_NO" type="tel" label="IC卡号" placeholder="请输入IC卡号(非必填)"></input-row>
      </div>
      <div class="card">${bikeRental}${lostCard}</div>
    `,
    button: '提交挂失',
    bottom: true,
    async send(values) {
      const form = {
        ...readApplicant(values),
        ...(values.CARD_NO && { CARD_NO: values.CARD_NO }),
        CARD_TYPE: lostCard.chosen!,
        RENT_BIKE: bikeRental.chosen!,
        POSTAGE: 0,
        SCHOOL_LEVEL: 1,
      } as const;
      if (!(await report(form))) return;
      goToPlace(ECardReissuePaySuccessPlace);
      await closeWhenDone();
    },
  });
}
