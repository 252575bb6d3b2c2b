import { expect, test } from 'vitest';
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
    fee: { DEPOSIT: 20, RECHARGE_AMOUNT: 20, POSTAGE_FEE: 8.1, RENT_BIKE_DEPOSIT: 0, TOTAL_AMOUNT: 48.1 },
  });
  const { request, fee } = applyChoice(ordinary, { rechargeAmount: 50, area: 1, rentsBike: true, school: 2 });
  expect(request).not.toHaveProperty('SCHOOL_LEVEL');
  expect(request).toMatchObject({ POSTAGE: 1, RENT_BIKE: 1, RENT_BIKE_DEPOSIT: 200 });
  expect(fee.TOTAL_AMOUNT).toBe(282.2);
});

test('a choice that is no longer offered gives way to the first one that is', () => {
  const changed = { ...ordinary, rechargeAmounts: [30], postage: { 1: 9 } };
  const { request } = applyChoice(changed, { ...nothing, rechargeAmount: 50, area: 0 });
  expect(request).toMatchObject({ RECHARGE_AMOUNT: 30, POSTAGE: 1 });
});

test('a city that says nothing asks for nothing', () => {
  const offer = readCardOffer({ POSTAGE: null, RECHARGE_AMOUNTS: 'null', SCHOOL_LEVEL: 'null' } as never);
  expect(offer).toMatchObject({ rechargeAmounts: [], postage: {}, asksSchool: false });
  expect(applyChoice(offer, nothing).fee.TOTAL_AMOUNT).toBe(0);
});
