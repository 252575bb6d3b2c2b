import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { phoneIcon } from '../icons/icons';

/** Calls the customer service. */
@customElement('kq-phone-service-button')
export class KQPhoneServiceButton extends IconFont {
  override icon = phoneIcon;
  override label = '电话客服';
}
