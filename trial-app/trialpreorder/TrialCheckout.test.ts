import { expect, test } from 'vitest';
import { readTrialCheckout } from './TrialCheckout';

const trial = { DAY_SKU: { DAY_SKU_ID: 7, SKU_NUM: '1', PAY_MODE: 2, PAY_PRICE: '9.9' } };
const postage = (...entries: [state: unknown, mode: string, fee: unknown][]) =>
  entries.map(([STATE, CARRY_MODE, CARRY_FEE]) => ({ STATE, CARRY_MODE, CARRY_FEE })) as object;
const before = { mode: 'SHIP', fee: '￥3.00' };

test.each([
  ['none is free', undefined, { mode: '', fee: '￥0.00' }],
  [
    'the last in force',
    postage([1, 'CITY', 5], ['1', 'AIR', '8'], [0, 'RAIL', 1]),
    { mode: 'AIR', fee: '￥8.00' },
  ],
  ['none in force changes nothing', postage([0, 'CITY', 5]), before],
])('carriage to another address: %s', (_, POSTAL_FEE, carriage) => {
  expect(readTrialCheckout({ ...trial, POSTAL_FEE }, before)).toMatchObject({ carriage });
});

test('beans are whole, money has its fen', () => {
  const read = (PAY_MODE: number) => readTrialCheckout({ ...trial, PAY_MODE, COUNT_FEE: '12.7' });
  expect(read(1)).toMatchObject({
    total: 12,
    price: '12试豆',
    ownPayments: ['POINTS'],
    ownPaymentsOnly: true,
  });
  expect(read(2)).toMatchObject({ total: 12.7, price: '￥12.70', ownPayments: [], ownPaymentsOnly: false });
});
