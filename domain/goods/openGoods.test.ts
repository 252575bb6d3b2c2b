import { expect, test } from 'vitest';
import { shellAddresses } from '../../framework/testing/shellAddresses';
import { chosenValues, openGoods, shownGoods } from './openGoods';

test('goods open with their own values, and where they are fetched in a shop with the page for that', () => {
  const addresses = shellAddresses();
  openGoods('7', '12:34', 4);
  openGoods('8');
  expect([shownGoods.read(), chosenValues.read()]).toEqual(['8', undefined]);
  expect(addresses).toEqual([
    expect.stringContaining('shop-app/sku.html?stype=4&_rv=false&_tv=false'),
    expect.stringContaining('shop-app/sku.html?_rv=false&_tv=false'),
  ]);
});
