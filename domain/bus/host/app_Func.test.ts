import { afterEach, expect, test, vi } from 'vitest';
import { markDeviceReady } from '../../../framework/runtime/phone/deviceReady';
import { app_Func } from './app_Func';

markDeviceReady();
afterEach(() => {
  vi.useRealTimers();
});

test('an older shell that never answers keeps no page waiting, and a payment is not taken for refused', async () => {
  vi.useFakeTimers();
  Object.assign(window, { kq_navigation: { getCache() {} }, kq_pay: { kqpay() {} } });
  const stored = app_Func.getCache('line');
  const payment = app_Func.pay('alipay', '');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await Promise.all([stored, payment])).toEqual(['', 'unknown']);
});
