import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { eyeIcon } from '../icons/icons';

/** The eye beside a count of views. */
@customElement('kq-eye-button')
export class KQEyeButton extends IconFont {
  override icon = eyeIcon;
}
