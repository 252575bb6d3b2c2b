import { customElement } from 'lit/decorators.js';
import { IconFont } from './IconFont';
import { serviceIcon } from './icons';

/** Opens the chat with the customer service. */
@customElement('kq-service-button')
export class KQServiceButton extends IconFont {
  override icon = serviceIcon;
  override label = '在线客服';
}
