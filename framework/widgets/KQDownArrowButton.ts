import { customElement } from 'lit/decorators.js';
import { IconFont } from './IconFont';
import { downArrowIcon } from './icons';

/** The arrow beside what opens downwards. */
@customElement('kq-down-arrow-button')
export class KQDownArrowButton extends IconFont {
  override icon = downArrowIcon;
}
