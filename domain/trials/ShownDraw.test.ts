import { expect, test } from 'vitest';
import { readDraw } from './ShownDraw';

test.each([
  [1, 3, 33],
  [899, 1000, 90],
  ['178', '200', 89],
  [5, 200, 3],
  [5, 0, 0],
])('%s of %s tries are %s percent', (tried, needed, percent) => {
  expect(readDraw({ BEEN_TRIED: tried, NEED_TRIES: needed }).percent).toBe(percent);
});
