import { html } from 'lit';
import { reportLoss } from '../../contract/applications';
import { appPlaces } from '../../domain/places/appPlaces';
import { ECardReissuePaySuccessPlace } from '../../domain/places/cardPlaces';
import { toast } from '../../framework/runtime/toast';
import { goToPlace } from '../../framework/server/moduleLoader';
import { post } from '../../framework/server/post';
import { ChooseModule } from '../../framework/widgets/forms/ChooseModule';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { applicantRows, readApplicant } from './applicantRows';

const bikeRental = Object.assign(new ChooseModule<0 | 1>(), {
  label: '自行车租赁',
  options: [
    [0, '未开通'],
    [1, '已开通'],
  ],
  chosen: 0 as const,
});

const lostCard = Object.assign(new ChooseModule<number>(), {
  label: '挂失卡类型',
  options: [
    [0, 'A卡'],
    [1, 'B卡(学生优惠卡)'],
    [2, 'C卡(老年卡)'],
    [3, '爱心卡'],
    [-1, '忘记卡类型'],
  ],
  chosen: 0,
});

/** Starts the form for a card that is lost. */
export function startLossReport(): void {
  /** What was reported last. Who comes back and sends the same again reports nothing new. */
  let reported = '';

  startFormPage<'REAL_NAME' | 'PHONE_NO' | 'ID_CARD_NUMBER' | 'CARD_NO'>({
    places: appPlaces,
    fields: () => html`
      <div class="card">
        ${applicantRows}
        <input-row name="CARD_NO" type="tel" label="IC卡号" placeholder="请输入IC卡号(非必填)"></input-row>
      </div>
      <div class="card">${bikeRental}${lostCard}</div>
    `,
    button: '提交挂失',
    bottom: true,
    async send(values) {
      const report = {
        ...readApplicant(values),
        ...(values.CARD_NO && { CARD_NO: values.CARD_NO }),
        CARD_TYPE: lostCard.chosen,
        RENT_BIKE: bikeRental.chosen,
      };
      const form = JSON.stringify(report);
      if (form !== reported) {
        if (!(await post(reportLoss, report))) return;
        reported = form;
        toast('提交成功');
      }
      goToPlace(ECardReissuePaySuccessPlace);
    },
  });
}
