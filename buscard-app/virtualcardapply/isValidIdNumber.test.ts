import { expect, test } from 'vitest';
import { isValidIdNumber } from './isValidIdNumber';

test.each([
  ['11010519491231002X', true, 'with the check sign X'],
  ['110105194912310021', false, 'with another check sign'],
  ['11010519491231002x', false, 'with a small x'],
  ['110105200002290013', true, 'born on a leap day'],
  ['110105200102290010', false, 'born on a day that never was'],
  ['110105199913010013', false, 'born in a 13th month'],
  ['990105194912310023', false, 'from no province'],
  ['110105491231002', true, 'of 15 digits'],
  ['110105000229002', true, 'of 15 digits, born on a leap day'],
  ['11010549123100X', false, 'of 14 digits and an X'],
  ['11010519491231002', false, 'of 17 digits'],
  ['', false, 'of none'],
])('%s is valid: %s, %s', (number, isValid) => {
  expect(isValidIdNumber(number)).toBe(isValid);
});
