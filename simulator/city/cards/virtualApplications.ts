import { applyForVirtualCard, cancelVirtualCardApplication } from '../../../contract/applications';
import {
  CardState,
  VirtualApplicationState,
  type VirtualCardApplication,
  virtualCardApplication,
} from '../../../contract/cards';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { orderNo } from '../orderNo';
import { picture } from '../picture';
import { checkApplicant } from './checkApplicant';
import { holders } from './holders';

type Form = Omit<VirtualCardApplication, 'APPLY_ID' | 'STATE' | 'FAIL_REASON'>;

/** Applications for the card in the phone, which opens a day later. */
export const virtualApplications: CityPart = (city) => {
  const applications = new Map<CityUser, VirtualCardApplication>();

  const apply = (user: CityUser, form: Form): VirtualCardApplication => {
    const application: VirtualCardApplication = {
      ...form,
      APPLY_ID: orderNo(city.now()),
      STATE: VirtualApplicationState.underWay,
      FAIL_REASON: '',
    };
    const [card] = user.cards;
    applications.set(user, application);
    card!.state = CardState.applied;
    city.later(1, () => {
      if (applications.get(user) !== application || application.STATE !== VirtualApplicationState.underWay)
        return;
      application.STATE = VirtualApplicationState.done;
      card!.state = CardState.open;
    });
    return application;
  };

  const [, refused] = [holders.applicant, holders.refused].map(({ phone, nickname }) =>
    apply(city.residents.withPhone(phone)!, {
      REAL_NAME: nickname,
      PHONE_NO: phone,
      ID_CARD_NUMBER: '980102199003071234',
      ID_CARD_PHOTO: picture(city, '身份证', 640, 400),
    }),
  );
  Object.assign(refused!, {
    STATE: VirtualApplicationState.refused,
    FAIL_REASON: '身份证照片不清晰，请重新上传',
  });

  return [
    answerUser(applyForVirtualCard, ({ REAL_NAME, PHONE_NO, ID_CARD_NUMBER, ID_CARD_PHOTO }, user) => {
      const form = { REAL_NAME, PHONE_NO, ID_CARD_NUMBER, ID_CARD_PHOTO };
      checkApplicant(form);
      if (!ID_CARD_PHOTO) throw new Refusal('APL100006', '请上传身份证照片');
      const canApply =
        user.cards[0]!.state === CardState.notOpened ||
        applications.get(user)?.STATE === VirtualApplicationState.refused;
      if (!canApply) throw new Refusal('VCD100014', '您已经申请过了');
      apply(user, form);
      return {};
    }),

    answerUser(virtualCardApplication, (_, user) => {
      const application = applications.get(user);
      if (!application) throw new Refusal('VCD100013', '没有申领记录');
      return application;
    }),

    answerUser(cancelVirtualCardApplication, ({ APPLY_ID }, user) => {
      const application = applications.get(user);
      if (application?.APPLY_ID !== APPLY_ID || application.STATE !== VirtualApplicationState.underWay)
        throw new Refusal('VCD100015', '这次申请已经不能取消');
      applications.delete(user);
      user.cards[0]!.state = CardState.notOpened;
      return {};
    }),
  ];
};
