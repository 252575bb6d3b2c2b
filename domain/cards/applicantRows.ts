import { html } from 'lit';
import type { Applicant } from '../../contract/applications';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhoneRow';

/** How a form words a row, and what it finds wrong with what was typed there. */
interface Row {
  label: string;
  placeholder: string;
  check: (typed: string) => string;
}

/** Who applies for a card, or has lost one. */
export const applicantRows = (name: Row, phone: Row, idNumber: Row) => html`
  <input-row
    name="REAL_NAME"
    label=${name.label}
    placeholder=${name.placeholder}
    autocomplete="name"
    .check=${name.check}
  ></input-row>
  <phone-row
    name="PHONE_NO"
    label=${phone.label}
    placeholder=${phone.placeholder}
    .check=${phone.check}
  ></phone-row>
  <input-row
    name="ID_CARD_NUMBER"
    type="email"
    label=${idNumber.label}
    placeholder=${idNumber.placeholder}
    .check=${(number: string) => idNumber.check(number.toUpperCase())}
  ></input-row>
`;

/** What the rows say, as the city takes it: the last sign of an identity number is a capital. */
export const readApplicant = ({ REAL_NAME, PHONE_NO, ID_CARD_NUMBER }: Applicant): Applicant => ({
  REAL_NAME,
  PHONE_NO,
  ID_CARD_NUMBER: ID_CARD_NUMBER.toUpperCase(),
});
