import { customElement } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { cartIcon } from '../icons/icons';

/** Opens the cart. */
@customElement('kq-cart-button')
export class KQCartButton extends IconFont {
  override icon = cartIcon;
  override label = '购物车';
}
