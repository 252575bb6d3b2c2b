import { expect, test } from 'vitest';
import type { CartStore } from '../../contract/cart';
import type { Sent } from '../../framework/server/sent';
import { Cart } from './Cart';
import { readCartStore } from './CartStore';

const read = (...stores: object[]) => (stores as Sent<CartStore>[]).map(readCartStore);
const line = { SKU_ID: 'A', STYPE: 0, STATE: '0', NUM: '3', STOCK: 9, BUY_PRICE: '0.1' };

test('lines are read as servers send them, and counted exactly', () => {
  const cart = new Cart();
  const lines = [line, { ...line, SKU_ID: 'B', STYPE: 4 }, { ...line, SKU_ID: 'C', STATE: 1 }];
  cart.stores = read({ STORE_ID: 'S', SKU_LIST: lines }, { STORE_ID: 'T' });
  cart.tick(cart.goods, true);
  expect(cart.order).toEqual([{ STORE_ID: 'S', SKU_LIST: [{ SKU_ID: 'A', SKU_NUM: 3 }] }]);
  expect(cart.total).toBe(30);
});

test('a store stays open when a number was changed while the city took the last one', () => {
  const cart = new Cart();
  cart.stores = read({ STORE_ID: 'S', SKU_LIST: [line] });
  cart.open(cart.stores);
  cart.changeNumber(cart.goods[0]!, 4);
  const taken = cart.changed(cart.stores[0]!);
  cart.changeNumber(cart.goods[0]!, 5);
  cart.close(cart.stores, taken);
  expect(cart.openStores).toHaveLength(1);
  cart.close(cart.stores, cart.changed(cart.stores[0]!));
  expect(cart.openStores).toHaveLength(0);
  expect(cart.goods[0]!.quantity).toBe(5);
});
