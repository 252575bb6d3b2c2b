import { expect, test } from 'vitest';
import { isAdDue } from './isAdDue';

const lastDay = new Date('2024/03/05 22:00');

test.each([
  [{ START_TIME: '2024-03-01', END_TIME: '2024-03-05' }, true],
  [{ START_TIME: '2024-03-01 08:00:00', END_TIME: '2024-03-04 08:00:00' }, false],
  [{ START_TIME: '2024-03-06', END_TIME: '2024-03-09' }, false],
  [{ START_TIME: '2024-03-06' }, true],
])('an ad of %j on the evening of 5 March: %s', (ad, isDue) => {
  expect(isAdDue(ad, lastDay)).toBe(isDue);
});
