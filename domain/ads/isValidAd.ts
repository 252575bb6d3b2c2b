import type { Ad } from '../../contract/ads';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { type Sent, text } from '../../framework/server/sent';

/** Whether the ad's time is now. A time that cannot be read does not hide an ad. */
export function isValidAd({ START_TIME, END_TIME }: Sent<Ad>): boolean {
  const now = new Date();
  const [start, end] = [START_TIME, END_TIME].map((time) => readServerTime(text(time)));
  return !(start && start > now) && !(end && end < now);
}
