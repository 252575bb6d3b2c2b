import {
  applicationFee,
  applicationList,
  applyForCard,
  cardTypeInfo,
  payApplication,
} from '../../../contract/applications';
import { ApplicationState, type CardApplication, cardApplication, IcCardType } from '../../../contract/cards';
import { GoodsType } from '../../../contract/goods';
import { OrderState } from '../../../contract/orders';
import { fenOf, yuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type City, type CityPart, type CityUser, Refusal } from '../answer';
import { orderNo } from '../orderNo';
import { CityOrder } from '../orders/CityOrder';
import { serviceForm } from '../orders/serviceForm';
import { listBody } from '../pageOf';
import { payments } from '../payments';
import { wang } from '../Residents';
import { timeText } from '../times';
import { cardTypes } from './cardTypes';
import { checkApplicant } from './checkApplicant';

const DAYS_TO_MAKE = 3;

/** Applications in every state, the oldest first. */
function pastApplications(city: City): CardApplication[] {
  const past = (APPLY_STATE: ApplicationState, CARD_TYPE: IcCardType, days: number): CardApplication => {
    const date = new Date(city.now().getTime() - days * 24 * 3600_000);
    return {
      APPLY_RECORD_ID: String(3001 + days),
      APPLY_STATE,
      FAIL_REASON: APPLY_STATE === ApplicationState.refused ? '一寸照片不符合要求，费用已退回' : '',
      CARD_TYPE,
      LOGISTICS_NO: APPLY_STATE === ApplicationState.sent ? 'HL7300128846' : '',
      ORDER_NO: orderNo(date),
      APPLY_DATE: timeText(date),
      REAL_NAME: wang.nickname!,
      PHONE_NO: wang.phone,
      ID_CARD_NUMBER: '980102199205211228',
      RECHARGE_AMOUNT: 50,
      DEPOSIT: 20,
      POSTAGE_FEE: 8,
      RENT_BIKE_DEPOSIT: 0,
      ADDR: wang.address!,
    };
  };
  return [
    past(ApplicationState.sent, IcCardType.ordinary, 40),
    past(ApplicationState.refused, IcCardType.pupils, 9),
    past(ApplicationState.paid, IcCardType.pupils, 2),
    past(ApplicationState.unpaid, IcCardType.ordinary, 0),
  ];
}

const total = ({ DEPOSIT, RECHARGE_AMOUNT, POSTAGE_FEE, RENT_BIKE_DEPOSIT }: CardApplication) =>
  DEPOSIT + RECHARGE_AMOUNT + POSTAGE_FEE + RENT_BIKE_DEPOSIT;

/** The order of an application that was paid. What becomes of it stands among the applications. */
function cardOrder(application: CardApplication, time: Date): CityOrder {
  const form = serviceForm(GoodsType.card, '公交卡办理', 'CreditCard', fenOf(total(application)));
  const order = new CityOrder(form, time, application.ORDER_NO);
  order.state = OrderState.done;
  return order;
}

/** Applications for cards of plastic, which are made and sent once they are paid. */
export const applications: CityPart = (city) => {
  const preparePayment = payments(city);
  const all = new Map<CityUser, CardApplication[]>();
  const applicationsOf = (user: CityUser) => all.get(user) ?? [];

  const send = (application: CardApplication, days: number) =>
    city.later(days, () => {
      application.APPLY_STATE = ApplicationState.sent;
      application.LOGISTICS_NO = `HL${application.ORDER_NO.slice(-10)}`;
      city.residents.newCards.push({
        number: `98${application.ORDER_NO.slice(-8)}`,
        type: application.CARD_TYPE,
        name: application.REAL_NAME,
        idNumber: application.ID_CARD_NUMBER,
        balance: fenOf(application.RECHARGE_AMOUNT),
      });
    });

  /** Its money is there. */
  const accept = (user: CityUser, application: CardApplication) => {
    application.APPLY_STATE = ApplicationState.paid;
    user.orders.push(cardOrder(application, city.now()));
    send(application, DAYS_TO_MAKE);
  };

  const wangs = pastApplications(city);
  const user = city.residents.withPhone(wang.phone)!;
  all.set(user, wangs);
  for (const one of wangs) {
    if (one.APPLY_STATE !== ApplicationState.unpaid)
      user.orders.push(cardOrder(one, new Date(one.APPLY_DATE)));
    if (one.APPLY_STATE === ApplicationState.paid) send(one, 1);
  }

  const found = (user: CityUser, id: string): CardApplication => {
    const application = applicationsOf(user).find(({ APPLY_RECORD_ID }) => APPLY_RECORD_ID === String(id));
    if (!application) throw new Refusal('CRD100004', '没有找到这条办卡记录');
    return application;
  };
  const typeOf = (type: string | number) => {
    const info = cardTypes[type];
    if (!info) throw new Refusal('APL100004', '暂不能办理这种卡');
    return info;
  };

  return [
    answerUser(cardTypeInfo, ({ CARD_TYPE }) => typeOf(CARD_TYPE)),

    // What the phone says of fees only has to be what the user can have seen.
    answerUser(applyForCard, (form, user) => {
      checkApplicant(form);
      const { REAL_NAME, PHONE_NO, ID_CARD_NUMBER, ADDR, CARD_TYPE, RECHARGE_AMOUNT } = form;
      const { DEPOSIT = 0, RECHARGE_AMOUNTS = [0], POSTAGE, RENT_BIKE_DEPOSIT = 0 } = typeOf(CARD_TYPE);
      const bikeDeposit = form.RENT_BIKE ? RENT_BIKE_DEPOSIT : 0;
      if (!ADDR) throw new Refusal('APL100005', '请输入您的邮寄地址');
      if (!form.ID_CARD_PHOTO) throw new Refusal('APL100006', '请上传身份证照片');
      if (
        !RECHARGE_AMOUNTS.includes(RECHARGE_AMOUNT) ||
        form.DEPOSIT !== DEPOSIT ||
        form.RENT_BIKE_DEPOSIT !== bikeDeposit
      )
        throw new Refusal('APL100007', '费用有变动，请重新选择');

      const now = city.now();
      const application: CardApplication = {
        APPLY_RECORD_ID: orderNo(now),
        APPLY_STATE: ApplicationState.unpaid,
        FAIL_REASON: '',
        CARD_TYPE: Number(CARD_TYPE) as IcCardType,
        LOGISTICS_NO: '',
        ORDER_NO: orderNo(now),
        APPLY_DATE: timeText(now),
        REAL_NAME,
        PHONE_NO,
        ID_CARD_NUMBER,
        RECHARGE_AMOUNT,
        DEPOSIT,
        POSTAGE_FEE: POSTAGE?.[form.POSTAGE] ?? 0,
        RENT_BIKE_DEPOSIT: bikeDeposit,
        ADDR,
      };
      all.set(user, [...applicationsOf(user), application]);
      if (!total(application)) accept(user, application);
      return { APPLY_RECORD_ID: application.APPLY_RECORD_ID };
    }),

    answerUser(applicationFee, ({ APPLY_RECORD_ID }, user) => {
      const application = found(user, APPLY_RECORD_ID);
      const { DEPOSIT, RECHARGE_AMOUNT, POSTAGE_FEE, RENT_BIKE_DEPOSIT } = application;
      return {
        ...(DEPOSIT && { DEPOSIT }),
        ...(RECHARGE_AMOUNT && { RECHARGE_AMOUNT }),
        ...(POSTAGE_FEE && { POSTAGE_FEE }),
        ...(RENT_BIKE_DEPOSIT && { RENT_BIKE_DEPOSIT }),
        TOTAL_AMOUNT: total(application),
      };
    }),

    answerUser(payApplication, ({ APPLY_RECORD_ID, PAYMENT }, user) => {
      const application = found(user, APPLY_RECORD_ID);
      if (application.APPLY_STATE !== ApplicationState.unpaid)
        throw new Refusal('APL100008', '这笔费用已经支付');
      const payment = {
        orderNo: application.ORDER_NO,
        subject: '公交卡办理',
        amount: fenOf(total(application)),
        payment: PAYMENT,
      };
      const PAYMENT_STR = preparePayment(payment, () => accept(user, application));
      return { PAYMENT_STR };
    }),

    answerUser(applicationList, (asked, user) =>
      listBody(
        applicationsOf(user)
          .toReversed()
          .map((application) => ({ ...application, TOTAL_AMOUNT: yuanText(fenOf(total(application))) })),
        asked,
      ),
    ),
    answerUser(cardApplication, ({ APPLY_RECORD_ID }, user) => found(user, APPLY_RECORD_ID)),
  ];
};
