import { expect, test } from 'vitest';
import { moduleTokenToUrl, setPlaceFamily } from './moduleLoader';

setPlaceFamily({
  AddrListPlace: { token: 'addrlist', module: 'module=city-app&page=addrlist', rv: true },
  OrdersPlace: { token: 'orders', module: 'module=shop-app&page=orderlist&select=1', titleHidden: true },
});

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

test('a place is looked up by its whole token', () => {
  const token = 'module=shop-app&page=orderlist&select=1';
  expect(moduleTokenToUrl(token, token)).toBe('shop-app/orderlist.html?select=1&_rv=false&_tv=false');
});
