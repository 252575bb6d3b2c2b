import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { shareIcon } from '../icons/icons';

/** Shares something. */
@customElement('kq-share-button')
export class KQShareButton extends IconFont {
  override icon = shareIcon;
  override label = '分享';
}
