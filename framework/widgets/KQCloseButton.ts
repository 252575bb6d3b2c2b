import { customElement } from 'lit/decorators.js';
import { IconFont } from './IconFont';
import { closeIcon } from './icons';

/** Closes a popup. */
@customElement('kq-close-button')
export class KQCloseButton extends IconFont {
  override icon = closeIcon;
  override label = '关闭';
}
