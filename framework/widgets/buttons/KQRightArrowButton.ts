import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { rightArrowIcon } from '../icons/icons';

/** The arrow at the end of a row that leads on. The row takes the tap. */
@customElement('kq-right-arrow-button')
export class KQRightArrowButton extends IconFont {
  override icon = rightArrowIcon;
}
