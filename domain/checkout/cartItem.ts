import { goToPlace } from '../../framework/page/moduleLoader';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { CartPlace } from '../places/shopPlaces';

/** The way to the cart in the phone's title bar, for pages that have no other item there. */
export const cartItem = {
  begin: (): void => setRightItem({ id: 'cart', icon: `${textGlobal('CART')}.png` }),
  onMenuSelect(): void {
    if (checkLogin()) goToPlace(CartPlace);
  },
};
