import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { downArrowIcon } from '../icons/icons';

/** The arrow beside what opens downwards. */
@customElement('kq-down-arrow-button')
export class KQDownArrowButton extends IconFont {
  override icon = downArrowIcon;
}
