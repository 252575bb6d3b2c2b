import { expect, test } from 'vitest';
import { shellAddresses } from '../testing/shellAddresses';
import { goToPlace, moduleTokenToUrl, setPlaceFamily } from './moduleLoader';

const places = {
  AddrListPlace: { token: 'addrlist', module: 'module=city-app&page=addrlist', rv: true },
  OrdersPlace: { token: 'orders', module: 'module=shop-app&page=orderlist&select=1', titleHidden: true },
};
setPlaceFamily(Object.values(places));

test.each([
  ['module=city-app&page=addrlist&biz=choose', 'city-app/addrlist.html?biz=choose&_rv=true&_tv=true'],
  ['biz=a=b&page=feedback&module=city-app&biz=c', 'city-app/feedback.html?biz=c'],
  ['module=shop-app&page=orderlist&select=1', 'shop-app/orderlist.html?select=1'],
  ['module=city-app&page=../../x', undefined],
  ['module=..&page=x', undefined],
  ['something', undefined],
])('%s names %s', (token, address) => {
  expect(moduleTokenToUrl(token)).toBe(address);
});

test('a place has its own flags, whatever its page has for others', () => {
  const addresses = shellAddresses();
  goToPlace(places.OrdersPlace);
  expect(addresses[0]).toContain('shop-app/orderlist.html?select=1&_rv=false&_tv=false');
});
