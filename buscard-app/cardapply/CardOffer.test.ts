import { expect, test } from 'vitest';
import { totalOf } from '../../domain/cards/amountRows';
import { applyChoice, readCardOffer } from './CardOffer';

const nothing = { rentsBike: false, school: 1 };
const ordinary = readCardOffer({
  DEPOSIT: '20',
  RECHARGE_AMOUNTS: [20, 50],
  POSTAGE: { 0: 8.1, 1: '12.2' },
  RENT_BIKE_DEPOSIT: 200,
} as object);

test('the fee follows the choices, and begins with the first of each', () => {
  expect(applyChoice(ordinary, nothing)).toEqual({
    request: {
      RENT_BIKE: 0,
      POSTAGE: 0,
      SCHOOL_LEVEL: 1,
      DEPOSIT: 20,
      RECHARGE_AMOUNT: 20,
      RENT_BIKE_DEPOSIT: 0,
    },
    fee: { DEPOSIT: 20, RECHARGE_AMOUNT: 20, POSTAGE_FEE: 8.1, RENT_BIKE_DEPOSIT: 0 },
  });
  const { request, fee } = applyChoice(ordinary, { rechargeAmount: 50, area: 1, rentsBike: true, school: 2 });
  expect(request).not.toHaveProperty('SCHOOL_LEVEL');
  expect(request).toMatchObject({ POSTAGE: 1, RENT_BIKE: 1, RENT_BIKE_DEPOSIT: 200 });
  expect(totalOf(fee)).toBe(282_20);
});

test('the total is what the city says, or else the sum of the parts', () => {
  const fee = { DEPOSIT: '20', RECHARGE_AMOUNT: 0.1, POSTAGE_FEE: 0.2 };
  expect(totalOf(fee)).toBe(20_30);
  expect(totalOf({ ...fee, TOTAL_AMOUNT: '19.9' })).toBe(19_90);
});

test('a choice that is no longer offered gives way to the first one that is', () => {
  const changed = { ...ordinary, rechargeAmounts: [30], postage: { 1: 9 } };
  const { request } = applyChoice(changed, { ...nothing, rechargeAmount: 50, area: 0 });
  expect(request).toMatchObject({ RECHARGE_AMOUNT: 30, POSTAGE: 1 });
});

test('a city that says nothing asks for nothing, but for that no card is free', () => {
  const offer = readCardOffer({ POSTAGE: 'null', RECHARGE_AMOUNTS: 'null', SCHOOL_LEVEL: 'null' } as never);
  expect(readCardOffer({ DEPOSIT: 0 }).isPriced).toBe(true);
  expect(offer).toMatchObject({ isPriced: false, rechargeAmounts: [], postage: {}, asksSchool: false });
  expect(totalOf(applyChoice(offer, nothing).fee)).toBe(0);
});
