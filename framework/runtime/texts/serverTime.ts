import { cityClock, cityMoment } from './cityClock';

const DAY = 24 * 3600_000;
const TIME = /^(\d{4})[-/.](\d{1,2})(?:[-/.](\d{1,2}))?(?: +(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/;

/**
 * The moment that a server's "2024-06-05 08:00:00", "2024-06-05" or "2024-06" names on the city's clocks. What else a
 * browser takes for a date differs from phone to phone.
 */
export function readServerTime(text: string): Date | undefined {
  const found = TIME.exec(text.trim());
  if (!found) return undefined;
  const [year = 0, month = 0, day = 1, hour = 0, minute = 0, second = 0] = found
    .slice(1)
    .map((part) => (part ? Number(part) : undefined));
  const isTime =
    month >= 1 && month <= 12 && day >= 1 && day <= 31 && hour <= 24 && minute < 60 && second < 60;
  return isTime ? cityMoment(year, month - 1, day, hour, minute, second) : undefined;
}

/** Writes a time as the city's clocks show it, by a pattern such as "yyyy-MM-dd HH:mm:ss" or "M月dd日". */
export function timeText(time: Date, pattern: string): string {
  const clock = cityClock(time);
  const parts: Record<string, number> = {
    yyyy: clock.getUTCFullYear(),
    M: clock.getUTCMonth() + 1,
    d: clock.getUTCDate(),
    H: clock.getUTCHours(),
    m: clock.getUTCMinutes(),
    s: clock.getUTCSeconds(),
  };
  return pattern.replace(/yyyy|([MdHms])\1?/g, (field) =>
    String(parts[field] ?? parts[field[0]!]).padStart(field.length, '0'),
  );
}

/** A server's time in another pattern; what cannot be read stays as it came. */
export function serverTimeText(text: string, pattern: string): string {
  const time = readServerTime(text);
  return time ? timeText(time, pattern) : text;
}

/** "今天 08:00", "昨天 23:10", and "6月03日 09:05" for an older time. */
export function relativeTimeText(time: Date): string {
  const [today = 0, day = 0] = [new Date(), time].map((each) => Math.floor(cityClock(each).getTime() / DAY));
  if (day >= today) return timeText(time, '今天 HH:mm');
  return timeText(time, day === today - 1 ? '昨天 HH:mm' : 'M月dd日 HH:mm');
}

/** The days from one server's time to another: "2018.03.09-2018.06.07". Either may be open. */
export function daysText(from: string, to: string, dash = '-'): string {
  const [first = '', last = ''] = [from, to].map((time) => serverTimeText(time, 'yyyy.MM.dd'));
  if (first && last) return first + dash + last;
  return first ? `${first}起` : last && `至${last}`;
}
