import type { Ad } from '../../contract/ads';
import { type Sent, text } from '../../framework/server/sent';

const timeOf = (day: string, clock: string) => new Date(`${day.slice(0, 10).replace(/-/g, '/')} ${clock}`);

/** Whether today is one of the ad's days. An ad without both dates always runs. */
export function isAdDue({ START_TIME, END_TIME }: Sent<Ad>, now = new Date()): boolean {
  const [start, end] = [text(START_TIME), text(END_TIME)];
  return !start || !end || (now >= timeOf(start, '00:00:00') && now <= timeOf(end, '23:59:59'));
}
