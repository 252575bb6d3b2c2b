import { customElement } from 'lit/decorators.js';
import { PhoneRow } from '../../framework/widgets/forms/PhoneRow';
import { mobileIcon } from '../../framework/widgets/icons/icons';
import { phoneFault } from './accountFaults';

@customElement('phone-no-input')
export class PhoneNoInput extends PhoneRow {
  override icon = mobileIcon;
  override placeholder = '请输入手机号码';
  override check = phoneFault;
}
