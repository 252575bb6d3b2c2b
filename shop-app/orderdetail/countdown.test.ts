import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { payCountdown, receiptCountdown } from './countdown';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 0, 1, 12) });
});
afterEach(() => {
  vi.useRealTimers();
});

const inSeconds = (seconds: number) => timeText(new Date(Date.now() + seconds * 1000), 'yyyy-MM-dd HH:mm:ss');
const HOUR = 3600;

test.each([
  [29 * 60 + 59, '交易30分钟后自动关闭'],
  [30 * 60 + 30, '交易30分钟后自动关闭'],
  [31 * 60, '交易31分钟后自动关闭'],
  [59, '交易1分钟后自动关闭'],
  [-30, '交易1分钟后自动关闭'],
  [-61, '订单已关闭'],
])('an order that closes in %i s says "%s"', (seconds, text) => {
  expect(payCountdown(inSeconds(seconds))).toBe(text);
});

test.each([
  [74 * HOUR, '4个工作日后自动确认收货'],
  [240 * HOUR, '10个工作日后自动确认收货'],
  [-5 * HOUR, '1个工作日后自动确认收货'],
  [-25 * HOUR, '订单已自动确认'],
])('a parcel that counts as received in %i s says "%s"', (seconds, text) => {
  expect(receiptCountdown(inSeconds(seconds))).toBe(text);
});

test.each(['', 'soon'])('the deadline "%s" leaves the usual time', (deadline) => {
  expect(payCountdown(deadline)).toBe('交易30分钟后自动关闭');
  expect(receiptCountdown(deadline)).toBe('7个工作日后自动确认收货');
});
