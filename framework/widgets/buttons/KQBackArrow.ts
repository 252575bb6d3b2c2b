import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { backIcon } from '../icons/icons';

/** The back arrow of a title bar. */
@customElement('kq-back-arrow')
export class KQBackArrow extends IconFont {
  override icon = backIcon;
  override label = '返回';
}
