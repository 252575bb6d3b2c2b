import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { serviceIcon } from '../icons/icons';

/** Opens the chat with the customer service. */
@customElement('kq-service-button')
export class KQServiceButton extends IconFont {
  override icon = serviceIcon;
  override label = '在线客服';
}
