import { afterEach, expect, test, vi } from 'vitest';
import { relativeDayLabel } from './relativeDayLabel';

afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2024-06-05 10:01', '今天'],
  ['2024-06-05 00:01', '今天'],
  // Midnight sharp still belongs to the day that ends.
  ['2024-06-05 00:00', '昨天'],
  ['2024-06-03 23:59', '前天'],
  ['2024-06-02 23:59', ''],
])('at 10:00 on 5 June, %s is "%s"', (date, label) => {
  vi.setSystemTime(new Date(2024, 5, 5, 10));
  expect(relativeDayLabel(new Date(date))).toBe(label);
});
