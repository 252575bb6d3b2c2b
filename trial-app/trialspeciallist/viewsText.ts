/** "999", and "1.1k" from a thousand on. */
export function viewsText(views: number): string {
  const whole = Math.trunc(views);
  return whole < 1000 ? String(whole) : `${(Math.round(whole / 100) / 10).toFixed(1)}k`;
}
