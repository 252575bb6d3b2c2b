import { moduleTokenToUrl } from '../../../framework/page/moduleLoader';
import { appendQueryParam } from '../../../framework/runtime/places/routers';
import { webAddress } from '../../../framework/runtime/places/webAddress';
import { native } from './chooseHost';

/** Opens what an advertisement leads to: a web address in place of the page, or the page of a module token. */
export function openTarget(target: string): void {
  const outside = webAddress(target);
  if (outside) {
    location.assign(outside);
    return;
  }
  const address = moduleTokenToUrl(target);
  // The goods page draws its own title bar.
  if (address)
    native.Goto(address.startsWith('shop-app/sku.html') ? appendQueryParam(address, '_tv', false) : address);
}
