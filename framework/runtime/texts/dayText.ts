import { readServerTime } from './serverTime';

/** "6月5日周三" for a server's "2024-06-05"; what cannot be read stays as it came. */
export function dayText(date: string): string {
  const parts = { month: 'long', day: 'numeric', weekday: 'short' } as const;
  return readServerTime(date)?.toLocaleDateString('zh-CN', parts) ?? date;
}
