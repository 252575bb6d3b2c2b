import type { Place } from '../../framework/runtime/places/places';

// The pages of buscard-app that others open by name.

// Cards in the phone, their rides and recharges.

export const SmartCardPlace: Place = { token: 'smartcard', module: 'module=buscard-app&page=cardinfo' };
export const RechargePlace: Place = { token: 'recharge', module: 'module=buscard-app&page=recharge' };
export const StaffRechargePlace: Place = {
  token: 'staffrecharge',
  module: 'module=buscard-app&page=recharge&staff=1',
};
/** Without a way back: the page behind it has taken the money. */
export const RechargeSuccessPlace: Place = {
  token: 'rechargesuccess',
  module: 'module=buscard-app&page=rechargesuccess&_bbv=false',
};
export const BusPaymentSuccessPlace: Place = {
  token: 'buspaymentsuccess',
  module: 'module=buscard-app&page=paymentsuccess&bus=1',
  titleHidden: true,
};
export const StaffPaymentSuccessPlace: Place = {
  token: 'staffpaymentsuccess',
  module: 'module=buscard-app&page=paymentsuccess&staff=1',
};
export const CardApplyPlace: Place = {
  token: 'smartcardapply',
  module: 'module=buscard-app&page=virtualcardapply',
};
export const CardApplyingPlace: Place = {
  token: 'cardapplying',
  module: 'module=buscard-app&page=applyprogress&cardapplying=1',
};
export const CardApplyingRefusedPlace: Place = {
  token: 'cardapplyingrefused',
  module: 'module=buscard-app&page=applyprogress',
};
export const ConsumeRecordPlace: Place = {
  token: 'consumerecord',
  module: 'module=buscard-app&page=consumerecord',
  rv: true,
};
export const ConsumeRecordDetailPlace: Place = {
  token: 'consumerecorddetail',
  module: 'module=buscard-app&page=consumedetail',
};

// Cards of plastic: applying for one, paying it, what became of it.

export const ECardApplyPlace: Place = { token: 'ecardapply', module: 'module=buscard-app&page=cardapply' };
export const ECardBindPlace: Place = { token: 'ecardbind', module: 'module=buscard-app&page=binding' };
export const ECardCenterPlace: Place = { token: 'ecardcenter', module: 'module=buscard-app&page=cardcenter' };
export const ECardDetailPlace: Place = { token: 'ecarddetail', module: 'module=buscard-app&page=carddetail' };
export const ECardPayPlace: Place = { token: 'ecardpay', module: 'module=buscard-app&page=cardpay' };
export const ECardPaySuccessPlace: Place = {
  token: 'ecardpaysuccess',
  module: 'module=buscard-app&page=paysuccess&_bbv=false',
};
export const ECardRecordPlace: Place = {
  token: 'ecardrecord',
  module: 'module=buscard-app&page=cardrecord',
  rv: true,
};
export const ECardReissuePaySuccessPlace: Place = {
  token: 'ecardreissuepaysuccess',
  module: 'module=buscard-app&page=subsuccess&_bbv=false',
};

// Meals of the staff.

export const BookMealPlace: Place = { token: 'bookmeal', module: 'module=buscard-app&page=bookmeal' };
export const BookMealConfirmPlace: Place = {
  token: 'bookmealconfirm',
  module: 'module=buscard-app&page=bookmealconfirm',
};
export const BookMealRecordPlace: Place = {
  token: 'bookmealrecord',
  module: 'module=buscard-app&page=bookmealrecord',
  rv: true,
};
