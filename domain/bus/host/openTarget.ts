import { readTarget } from '../../../framework/page/readTarget';
import { appendQueryParam, assignUrl } from '../../../framework/runtime/places/routers';
import { native } from './chooseHost';

/** Opens what an advertisement leads to: a web address in place of the page, or a page of the app. */
export function openTarget(target: string): void {
  const { outside = '', page } = readTarget(target);
  // Only one of the hosts is the shell that such an address is for.
  const address = page ?? /^kqapp:\/\/(?:open|pop)\/(.+)/i.exec(outside)?.[1];
  // The goods page draws its own title bar.
  if (address?.startsWith('shop-app/sku.html')) native.Goto(appendQueryParam(address, '_tv', false));
  else if (address) native.Goto(address);
  else if (outside) assignUrl(outside);
}
