import { expect, test } from 'vitest';
import { viewsText } from './viewsText';

test.each([
  [999.9, '999'],
  [-3.7, '-3'],
  [1000, '1.0k'],
  [1049, '1.0k'],
  [1050, '1.1k'],
  [12345, '12.3k'],
])('%d views are "%s"', (views, text) => {
  expect(viewsText(views)).toBe(text);
});
