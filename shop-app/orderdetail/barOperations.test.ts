import { expect, test } from 'vitest';
import { readOrder } from '../../domain/orders/Order';
import { barOperations } from './barOperations';

test.each([
  ['waits for others', 4, []],
  ['has failed', -3, []],
  ['has failed and was paid back', -4, [15]],
  ['has come together', 1, [14]],
])('an order for codes whose group %s, state %i, offers %j', (_, GROUP_STATE, operations) => {
  const sent = { ORDER_TYPE: 2, STYPE: 4, ORDER_STATE: 1, GROUP_STATE };
  expect(barOperations(readOrder(sent))).toEqual(operations);
});
