import { relativeDayLabel } from '../../framework/runtime/texts/relativeDayLabel';
import { readServerTime, timeText } from '../../framework/runtime/texts/serverTime';

/** "今日 09:30", "昨日 18:00", and the date of an older time. What cannot be read stays as it came. */
export function announcedText(sent: string): string {
  const time = readServerTime(sent);
  if (!time) return sent;
  const day = relativeDayLabel(time, ['今日', '昨日']);
  return timeText(time, day ? `${day} HH:mm` : 'yyyy-MM-dd HH:mm');
}
