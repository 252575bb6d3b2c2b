const DAY = 86400000;

/** "今天", "昨天", "前天", or nothing for an older day. */
export function relativeDayLabel(date: Date): string {
  const now = new Date();
  const elapsed = 1000 * (now.getHours() * 3600 + now.getMinutes() * 60 + now.getSeconds());
  const age = now.getTime() - date.getTime();
  if (age < elapsed) return '今天';
  if (age < elapsed + DAY) return '昨天';
  if (age < elapsed + 2 * DAY) return '前天';
  return '';
}
