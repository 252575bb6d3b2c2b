/** The moment that a server's "2024-06-05 08:00:00" or "2024-06-05" names on this phone's clock. */
export function readServerTime(text: string): Date | undefined {
  // Safari reads neither hyphens nor the fraction in "08:00:00.0".
  const time = new Date(
    text
      .trim()
      .replace(/-/g, '/')
      .replace(/(:\d+)\.\d+$/, '$1'),
  );
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/** Writes a time by a pattern such as "yyyy-MM-dd HH:mm:ss" or "M月dd日". */
export function timeText(time: Date, pattern: string): string {
  const parts: Record<string, number> = {
    yyyy: time.getFullYear(),
    M: time.getMonth() + 1,
    d: time.getDate(),
    H: time.getHours(),
    m: time.getMinutes(),
    s: time.getSeconds(),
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
  const midnight = new Date();
  midnight.setHours(0, 0, 0, 0);
  if (time >= midnight) return timeText(time, '今天 HH:mm');
  midnight.setDate(midnight.getDate() - 1);
  return timeText(time, time >= midnight ? '昨天 HH:mm' : 'M月dd日 HH:mm');
}

/** The days from one server's time to another: "2018.03.09-2018.06.07". */
export const daysText = (from: string, to: string): string =>
  [from, to].map((time) => serverTimeText(time, 'yyyy.MM.dd')).join('-');
