import { expect, test, vi } from 'vitest';
import { requestBody } from './requestBody';

test('half an emoji, as texts end that were cut, does not keep a call from being signed', () => {
  expect(requestBody({ MEMO: '好😀\ud83d' })).toBe('{"MEMO":"好😀\ufffd"}');
});

test.each([
  ['GMT+0800 (中国标准时间)', 'GMT+800'],
  ['GMT+0000 (协调世界时)', 'GMT+000'],
  ['GMT-0330', 'GMT-330'],
  ['GMT+1030', 'GMT+1030'],
])('a date in the zone "%s" is sent with "%s"', (zone, sent) => {
  const date = new Date(2017, 0, 5, 8);
  vi.spyOn(date, 'toString').mockReturnValue(`Thu Jan 05 2017 08:00:00 ${zone}`);
  expect(requestBody({ NAME: '早餐', DAYS: [{ DATE: date }] })).toBe(
    `{"NAME":"早餐","DAYS":[{"DATE":"Thu Jan 05 08:00:00 ${sent} 2017"}]}`,
  );
});
