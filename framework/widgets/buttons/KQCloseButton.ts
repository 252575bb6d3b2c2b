import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { closeIcon } from '../icons/icons';

/** Closes a popup. */
@customElement('kq-close-button')
export class KQCloseButton extends IconFont {
  override icon = closeIcon;
  override label = '关闭';
}
