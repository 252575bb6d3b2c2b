import { customElement } from 'lit/decorators.js';
import { InputRow } from './InputRow';

/** A row for a phone number. */
@customElement('phone-row')
export class PhoneRow extends InputRow {
  override type: InputRow['type'] = 'tel';
  // Without the country code, which the city does not take.
  override autocomplete = 'tel-national';

  /** Address books write numbers with blanks, hyphens, unseen signs and the code of the country. */
  override get text(): string {
    const phone = this.value.replace(/[\s\p{Cf}-]/gu, '').replace(/^(\+|00)?86(?=1)/, '');
    return /^1\d{10}$/.test(phone) ? phone : super.text;
  }
}
