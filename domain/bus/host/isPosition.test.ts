import { expect, test } from 'vitest';
import { isPosition } from './isPosition';

test.each([
  [119.65, 29.08, true],
  ['119.65', '29.08', true],
  [0, 0, false],
  ['0.0', '0', false],
  ['unknown', 29.08, false],
  [119.65, null, false],
  ['', '', false],
])('longitude %j and latitude %j: %j', (longitude, latitude, is) => {
  expect(isPosition({ longitude, latitude })).toBe(is);
});
