import { afterEach, expect, test } from 'vitest';
import { designPx, dprFontSize } from './designPx';

afterEach(() => {
  delete document.documentElement.dataset.dpr;
});

test('design pixels follow the width of the phone', () => {
  expect([750, 250, 30].map(designPx)).toEqual([375, 125, 15]);
});

test.each([
  [undefined, '7px'],
  ['1', '7px'],
  ['2', '15px'],
  ['3', '21px'],
])('a font of 15 at the density %s is %s', (density, size) => {
  if (density) document.documentElement.dataset.dpr = density;
  expect(dprFontSize(15)).toBe(size);
});
