import { cityClock } from './cityClock';
import { readServerTime, timeText } from './serverTime';

/** "6月5日周三" for a server's "2024-06-05"; what cannot be read stays as it came. */
export function dayText(date: string): string {
  const time = readServerTime(date);
  // The browser's own words for a date take a slow phone several milliseconds, and a calendar has thirty.
  return time ? `${timeText(time, 'M月d日')}周${'日一二三四五六'[cityClock(time).getUTCDay()]}` : date;
}
