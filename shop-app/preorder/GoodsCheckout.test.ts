import { expect, test } from 'vitest';
import { readGoods, readPrice } from './GoodsCheckout';

const postage = (...entries: [state: unknown, mode: string, fee: unknown][]) =>
  entries.map(([STATE, CARRY_MODE, CARRY_FEE]) => ({ STATE, CARRY_MODE, CARRY_FEE })) as object;

test.each([
  ['none', undefined, '', '￥0.00'],
  ['none in force', postage([0, 'CITY', 5]), '', '￥0.00'],
  ['the first in force', postage([0, 'CITY', 5], ['1', 'EXPRESS', '8'], [1, 'AIR', 30]), 'EXPRESS', '￥8.00'],
])('the carriage ordered is the one shown: %s', (_, POSTAL_FEE, carryMode, fee) => {
  const price = readPrice({ POSTAL_FEE }, true);
  expect(price).toMatchObject({ carryMode, rows: [{}, { value: fee }] });
  expect(readPrice({ POSTAL_FEE }, false).carryMode).toBe('');
});

test('amounts come as texts too; no address and no coupon in force are none', () => {
  const price = readPrice(
    { COUNT_FEE: '19.90', PAY_FEE: '12.5', COUPON_LIST: [{ STATE: 0 }] as object },
    true,
  );
  expect(price).toMatchObject({ total: 19.9, fee: 1250, price: '￥12.50', ownPayments: [] });
  expect(price.address).toBeUndefined();
  expect(price.coupons).toEqual({ offered: [{ STATE: 0 }], inForce: undefined });
});

test('goods are ordered as they came, in whole pieces', () => {
  const SKU_LIST = [{ SKU_ID: 7001, STYPE: '0', SKU_NUM: 3.0, NAME: '杯子' }] as object;
  expect(readGoods({ STORE_SKU_LIST: [{ STORE_ID: 5, SKU_LIST }] as object }).ordered).toEqual([
    { STORE_ID: '5', SKU_LIST: [{ SKU_ID: 7001, STYPE: '0', SKU_NUM: 3 }] },
  ]);
});
