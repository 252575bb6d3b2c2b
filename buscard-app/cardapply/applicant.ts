import { idNumberFault, nameFault, phoneFault } from '../../domain/account/accountFaults';
import { applicantRows } from '../../domain/cards/applicantRows';

/** The rows that both forms of this page begin with. */
export const applicant = applicantRows(
  { label: '真实姓名', placeholder: '请输入真实姓名', check: nameFault },
  {
    label: '手机号码',
    placeholder: '请输入手机号码',
    check: (phone) => (phone ? phoneFault(phone) : '请输入您的手机号码'),
  },
  { label: '身份证号', placeholder: '请输入身份证号', check: idNumberFault },
);
