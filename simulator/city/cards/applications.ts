import {
  type CardApplication,
  cardApplication,
  type VirtualCardApplication,
  virtualCardApplication,
} from '../../../contract/cards';
import { answerUser, type CityPart, Refusal } from '../answer';
import { orderNo } from '../orderNo';
import { picture } from '../picture';
import { wang } from '../Residents';
import { timeText } from '../times';
import { holders } from './holders';

const UNPAID = 0;
const UNDER_WAY = 1;
const DONE = 2;
const REFUSED = -1;

const DAY = 24 * 3600_000;

/** What became of applications, for cards in the phone and for cards of plastic. */
export const applications: CityPart = (city) => {
  const start = city.now().getTime();

  const virtual = ({ phone, nickname }: { phone: string; nickname?: string }, STATE: number) => ({
    APPLY_ID: orderNo(city.now()),
    STATE,
    REAL_NAME: nickname ?? '',
    PHONE_NO: phone,
    ID_CARD_NUMBER: '980102199003071234',
    ID_CARD_PHOTO: picture(city, '身份证', 640, 400),
    FAIL_REASON: STATE === REFUSED ? '身份证照片不清晰，请重新上传' : '',
  });
  /** By phone number. */
  const virtualApplications = new Map<string, VirtualCardApplication>([
    [holders.applicant.phone, virtual(holders.applicant, UNDER_WAY)],
    [holders.refused.phone, virtual(holders.refused, REFUSED)],
  ]);

  const plastic = (APPLY_STATE: number, CARD_TYPE: number, days: number): CardApplication => {
    const date = new Date(start - days * DAY);
    return {
      APPLY_RECORD_ID: String(3001 + days),
      APPLY_STATE,
      FAIL_REASON: APPLY_STATE === REFUSED ? '一寸照片不符合要求，费用已退回' : '',
      CARD_TYPE,
      LOGISTICS_NO: APPLY_STATE === DONE ? 'HL7300128846' : '',
      ORDER_NO: orderNo(date),
      APPLY_DATE: timeText(date),
      REAL_NAME: wang.nickname!,
      PHONE_NO: wang.phone,
      ID_CARD_NUMBER: '980102199205211228',
      RECHARGE_AMOUNT: 50,
      DEPOSIT: 20,
      POSTAGE_FEE: 8,
      ADDR: wang.address!,
    };
  };
  /** By phone number, the newest first. */
  const plasticApplications = new Map([
    [
      wang.phone,
      [plastic(UNPAID, 0, 0), plastic(UNDER_WAY, 1, 2), plastic(REFUSED, 1, 9), plastic(DONE, 0, 40)],
    ],
  ]);

  return [
    answerUser(virtualCardApplication, (_, { phone }) => {
      const application = virtualApplications.get(phone);
      if (!application) throw new Refusal('VCD100013', '没有申领记录');
      return application;
    }),
    answerUser(cardApplication, ({ APPLY_RECORD_ID }, { phone }) => {
      const application = plasticApplications
        .get(phone)
        ?.find((one) => one.APPLY_RECORD_ID === String(APPLY_RECORD_ID));
      if (!application) throw new Refusal('CRD100004', '没有找到这条办卡记录');
      return application;
    }),
  ];
};
