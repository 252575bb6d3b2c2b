import { expect, test } from 'vitest';
import { listPriceAbove } from './listPriceAbove';

test.each([
  ['59.00', '89.00', 2, true],
  ['9.9', 10, undefined, true],
  [0, 89, undefined, true],
  ['59.00', '59', 2, false],
  [99.5, '89.00', 2, false],
  [undefined, 89, undefined, false],
  [0, 0, undefined, false],
  [59, null, undefined, false],
  [300, '59.00', '1', true],
  [300, 0, 1, false],
])(
  'beside a price of %s, a list price of %s is struck out (PAY_MODE %s): %s',
  (price, listPrice, payMode, isShown) => {
    expect(listPriceAbove(price, listPrice, payMode)).toBe(isShown ? listPrice : undefined);
  },
);
