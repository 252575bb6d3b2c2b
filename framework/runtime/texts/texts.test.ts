import { afterEach, expect, test, vi } from 'vitest';
import { cutText } from './cutText';
import { dayText } from './dayText';
import { beansText, fenOf, priceText, shortYuanText, signedYuanText } from './money';
import { relativeDayLabel } from './relativeDayLabel';
import { daysText, readServerTime, relativeTimeText, serverTimeText } from './serverTime';

afterEach(() => {
  vi.useRealTimers();
  delete window.utcOffset;
});

test('money', () => {
  expect([9.9, 8.8, 0.07, 1.15, 30].map(fenOf)).toEqual([990, 880, 7, 115, 3000]);
  expect([990, 5, 0, 100000].map(priceText)).toEqual(['￥9.90', '￥0.05', '￥0.00', '￥1000.00']);
  expect([1250, 3000, 1].map(shortYuanText)).toEqual(['12.5', '30', '0.01']);
  expect([990, -990, 0].map((fen) => signedYuanText(fen))).toEqual(['+9.90', '-9.90', '0.00']);
  expect(beansText(12.8)).toBe('12试豆');
});

test.each([
  ['一二三四五六七八九十', '一二三四五六七八九十'],
  ['一二三四五六七八九十百', '一二三四五六七八九十...'],
  ['abcdefghijklmnopqrst', 'abcdefghijklmnopqrst'],
  ['abcdefghijklmnopqrs公', 'abcdefghijklmnopqrs...'],
  ['一二三四五六七八九🎫', '一二三四五六七八九...'],
])('%s within 20 reads %s', (text, cut) => {
  expect(cutText(text, 20)).toBe(cut);
});

test.each([
  ['2024-06-05 08:00:00', '今天 08:00'],
  ['2024-06-05 00:00:00', '今天 00:00'],
  ['2024-06-05 23:00:00', '今天 23:00'],
  ['2024-06-04 00:00:00', '昨天 00:00'],
  ['2024-06-03 09:05:00', '6月03日 09:05'],
])('at 10:15 on 5 June, %s reads %s', (text, relative) => {
  vi.setSystemTime(new Date(2024, 5, 5, 10, 15));
  expect(relativeTimeText(new Date(text))).toBe(relative);
});

test.each([
  ['2024-06-05 08:07:09', '2024-06-05 08:07'],
  ['2024-06-05 08:07:09.0', '2024-06-05 08:07'],
  [' 2024/6/5 8:07 ', '2024-06-05 08:07'],
  ['2024-06', '2024-06-01 00:00'],
  ['0000-00-00 00:00:00', '0000-00-00 00:00:00'],
  ['尽快', '尽快'],
  ['第3天', '第3天'],
])('the server\'s time "%s" reads "%s"', (text, read) => {
  expect(serverTimeText(text, 'yyyy-MM-dd HH:mm')).toBe(read);
});

test.each([
  ['2024-06-05 08:00:00', '2024-06-07', '2024.06.05-2024.06.07'],
  ['2024-06-05', '', '2024.06.05起'],
  ['', '2024-06-07', '至2024.06.07'],
  ['', '', ''],
])('the days from "%s" to "%s" read "%s"', (from, to, read) => {
  expect(daysText(from, to)).toBe(read);
});

test.each([480, -600])('a city that is %i minutes ahead of UTC has its own days', (utcOffset) => {
  window.utcOffset = utcOffset;
  const at = (hour: number) => new Date(Date.UTC(2024, 5, 5, hour) - utcOffset * 60_000);
  expect(readServerTime('2024-06-05 01:00:00')).toEqual(at(1));
  expect(serverTimeText('2024-06-05 01:00:00', 'yyyy-MM-dd HH:mm:ss')).toBe('2024-06-05 01:00:00');
  expect(dayText('2024-06-05')).toBe('6月5日周三');

  vi.setSystemTime(at(2));
  expect([1, -1, -25].map((hour) => relativeTimeText(at(hour)))).toEqual([
    '今天 01:00',
    '昨天 23:00',
    '6月03日 23:00',
  ]);
  expect([1, -1, -25].map((hour) => relativeDayLabel(at(hour)))).toEqual(['今天', '昨天', '前天']);
});
