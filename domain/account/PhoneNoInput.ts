import { customElement } from 'lit/decorators.js';
import { InputRow } from '../../framework/widgets/forms/InputRow';
import { mobileIcon } from '../../framework/widgets/icons/icons';
import { phoneFault } from './accountFaults';

@customElement('phone-no-input')
export class PhoneNoInput extends InputRow {
  override icon = mobileIcon;
  override type = 'tel' as const;
  override placeholder = '请输入手机号码';
  // Without the country code, which the city does not take.
  override autocomplete = 'tel-national';
  override check = phoneFault;
}
