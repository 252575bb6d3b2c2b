import type { PointRecord } from '../../contract/points';
import { readServerTime, relativeTimeText, timeText } from '../../framework/runtime/texts/serverTime';
import { isYes, type Sent, text, whole } from '../../framework/server/sent';

/** Beans that the user has earned or spent. */
export interface BeanRecord {
  title: string;
  /** "+20" for earned ones; what was spent as it comes. */
  points: string;
  isEarned: boolean;
  /** "今天 08:00" */
  time: string;
  /** "6月": records of one month stand together. */
  month: string;
  /** What was earned in that month; undefined when the server doesn't say. */
  monthPoints?: number;
}

export function readBeanRecord(record: Sent<PointRecord>): BeanRecord {
  const time = readServerTime(text(record.CREATE_TIME));
  const isEarned = isYes(record.INCOME_TYPE);
  const monthPoints = whole(record.MONTH_POINTS, -1);
  return {
    title: text(record.TITLE),
    points: `${isEarned ? '+' : ''}${whole(record.CHANGE_POINTS, 0)}`,
    isEarned,
    time: time ? relativeTimeText(time) : '',
    month: time ? timeText(time, 'M月') : '',
    ...(monthPoints >= 0 && { monthPoints }),
  };
}
