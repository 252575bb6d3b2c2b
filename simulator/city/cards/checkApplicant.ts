import type { Applicant } from '../../../contract/applications';
import { Refusal } from '../answer';

/** Refuses who cannot be a person. */
export function checkApplicant({ REAL_NAME, PHONE_NO, ID_CARD_NUMBER }: Applicant): void {
  if (!REAL_NAME) throw new Refusal('APL100001', '请输入您的姓名');
  if (!/^1\d{10}$/.test(PHONE_NO)) throw new Refusal('APL100002', '请输入正确的手机号码');
  if (!/^(\d{15}|\d{17}[\dX])$/.test(ID_CARD_NUMBER))
    throw new Refusal('APL100003', '请输入正确的身份证号码');
}
