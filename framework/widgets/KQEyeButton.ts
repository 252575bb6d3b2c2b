import { customElement } from 'lit/decorators.js';
import { IconFont } from './IconFont';
import { eyeIcon } from './icons';

/** The eye beside a count of views. */
@customElement('kq-eye-button')
export class KQEyeButton extends IconFont {
  override icon = eyeIcon;
}
