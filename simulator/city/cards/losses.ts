import {
  FORGOTTEN_TYPE,
  type LossRecord,
  LossState,
  lossList,
  reportLoss,
} from '../../../contract/applications';
import { IcCardType } from '../../../contract/cards';
import { answerUser, type CityPart, type CityUser } from '../answer';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { timeText } from '../times';
import { checkApplicant } from './checkApplicant';

/** Cards of plastic that users have lost. A report is dealt with in a day. */
export const losses: CityPart = (city) => {
  const ago = (days: number) => timeText(new Date(city.now().getTime() - days * 24 * 3600_000));
  const reports = new Map<CityUser, LossRecord[]>([
    [
      city.residents.withPhone(wang.phone)!,
      [
        {
          CARD_NO: '',
          CARD_TYPE: FORGOTTEN_TYPE,
          STATE: LossState.refused,
          RENT_BIKE: 0,
          LOSS_DATE: ago(120),
        },
        {
          CARD_NO: '9800010009',
          CARD_TYPE: IcCardType.ordinary,
          STATE: LossState.registered,
          RENT_BIKE: 1,
          LOSS_DATE: ago(41),
        },
      ],
    ],
  ]);
  const reportsOf = (user: CityUser) => reports.get(user) ?? [];

  return [
    answerUser(reportLoss, (form, user) => {
      checkApplicant(form);
      const { CARD_NO = '', CARD_TYPE, RENT_BIKE } = form;
      const report: LossRecord = {
        CARD_NO,
        CARD_TYPE,
        STATE: LossState.reported,
        RENT_BIKE,
        LOSS_DATE: ago(0),
      };
      reports.set(user, [...reportsOf(user), report]);
      city.later(1, () => {
        report.STATE = LossState.registered;
      });
      return {};
    }),
    answerUser(lossList, (asked, user) => listBody(reportsOf(user).toReversed(), asked)),
  ];
};
