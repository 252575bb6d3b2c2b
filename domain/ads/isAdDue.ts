import type { Ad } from '../../contract/ads';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { type Sent, text } from '../../framework/server/sent';

const day = (time: unknown) => text(time).slice(0, 10);

/** Whether today is one of the ad's days, the last one included. An ad without both dates always runs. */
export function isAdDue({ START_TIME, END_TIME }: Sent<Ad>, now = new Date()): boolean {
  const start = readServerTime(day(START_TIME));
  const end = readServerTime(`${day(END_TIME)} 23:59:59`);
  return !start || !end || (now >= start && now <= end);
}
