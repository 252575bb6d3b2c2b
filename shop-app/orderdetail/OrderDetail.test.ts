import { expect, test } from 'vitest';
import { readOrderDetail } from './OrderDetail';

test.each([
  [undefined, undefined],
  [{}, undefined],
  [{ ADDR_ID: '', NAME: null, ADDR_DETAIL: '' }, undefined],
  [{ AREA_NAME: '泓岭市' }, '泓岭市'],
])('an order with the address %o goes to %s', (ADDR?: object, address?: string) => {
  expect(readOrderDetail({ ADDR }).address?.address).toBe(address);
});
