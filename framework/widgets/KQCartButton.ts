import { customElement } from 'lit/decorators.js';
import { IconFont } from './IconFont';
import { cartIcon } from './icons';

/** Opens the cart. */
@customElement('kq-cart-button')
export class KQCartButton extends IconFont {
  override icon = cartIcon;
  override label = '购物车';
}
