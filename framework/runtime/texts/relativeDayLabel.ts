import { cityClock } from './cityClock';

const DAY = 86400000;

/** "今天", "昨天", "前天" or other words for these days; nothing for an older day. */
export function relativeDayLabel(date: Date, words: readonly string[] = ['今天', '昨天', '前天']): string {
  const now = new Date();
  const elapsed = 1000 * Math.floor((cityClock(now).getTime() % DAY) / 1000);
  const age = now.getTime() - date.getTime();
  return words.find((_, days) => age < elapsed + days * DAY) ?? '';
}
