import { timeText } from '../../framework/runtime/texts/serverTime';
import { text } from '../../framework/server/sent';

/** The clocks of phone and city differ by less, and nobody fills in a form for another person sooner. */
const INACCURACY = 30_000;

/** Makes a check for dates in the city's lists, of which some tell only the day: whether they are of that time or later. */
export function madeSince(time: number): (date: unknown) => boolean {
  const earliest = timeText(new Date(time - INACCURACY), 'yyyy-MM-dd HH:mm:ss');
  return (date) => text(date) >= earliest.slice(0, text(date).length);
}
