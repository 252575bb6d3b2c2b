import { html } from 'lit';
import type { Applicant } from '../../contract/applications';
import { idNumberFault, nameFault, phoneFault } from '../../domain/account/accountFaults';
import '../../framework/widgets/forms/InputRow';

/** Who applies for a card, or has lost one. */
export const applicantRows = html`
  <input-row
    name="REAL_NAME"
    label="真实姓名"
    placeholder="请输入真实姓名"
    autocomplete="name"
    .check=${nameFault}
  ></input-row>
  <input-row
    name="PHONE_NO"
    type="tel"
    label="手机号码"
    placeholder="请输入手机号码"
    autocomplete="tel-national"
    .check=${(phone: string) => (phone ? phoneFault(phone) : '请输入您的手机号码')}
  ></input-row>
  <input-row
    name="ID_CARD_NUMBER"
    type="email"
    label="身份证号"
    placeholder="请输入身份证号"
    .check=${(number: string) => idNumberFault(number.toUpperCase())}
  ></input-row>
`;

/** What the rows say, as the city takes it: the last sign of an identity number is a capital. */
export const readApplicant = ({ REAL_NAME, PHONE_NO, ID_CARD_NUMBER }: Applicant): Applicant => ({
  REAL_NAME,
  PHONE_NO,
  ID_CARD_NUMBER: ID_CARD_NUMBER.toUpperCase(),
});
