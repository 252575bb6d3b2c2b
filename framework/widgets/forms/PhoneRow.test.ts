import { expect, test } from 'vitest';
import { withValues } from '../../runtime/withValues';
import { PhoneRow } from './PhoneRow';

test.each([
  ['138 0013 8000', '13800138000'],
  ['\u202d+86 138-0013-8000\u202c', '13800138000'],
  ['008613800138000', '13800138000'],
  // What is no mobile number of this country stays as it is.
  [' 0571 8888 8888 ', '0571 8888 8888'],
  ['+1 212 555 0123', '+1 212 555 0123'],
  ['861380013800', '861380013800'],
])('"%s" is read as "%s"', (typed, phone) => {
  expect(withValues(new PhoneRow(), { value: typed }).text).toBe(phone);
});
