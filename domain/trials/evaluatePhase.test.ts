import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { evaluatePhase } from './evaluatePhase';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 20, 12) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2024-05-20 12:00:01', '2024-05-20 14:00:00', 'before'],
  ['2024-05-20 12:00:00', '2024-05-20 12:00:01', 'running'],
  ['2024-05-20 10:00:00', '2024-05-20 12:00:00', 'closed'],
  ['2024-05-20 10:00:00', '', 'closed'],
  ['soon', '2024-05-20 14:00:00', 'closed'],
])('at noon a trial from "%s" to "%s" is %s', (start, end, phase) => {
  expect(evaluatePhase(start, end)).toBe(phase);
});
