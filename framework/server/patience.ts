import { recentNotes } from '../runtime/store/recentNotes';

/** Whoever is answered this soon has good reception. */
const QUICK = 1000;
/** After this a question is usually given up. */
const USUAL = 3000;
/** How long a question waits after one has waited in vain. */
const LONGER = 10_000;

/** What all pages have learnt of the reception. */
const reception = recentNotes('reception', 30 * 60_000);

/** How long a question waits that usually waits so long. */
export const patienceFrom = (usualMs: number): number =>
  reception.find('bad') ? Math.max(usualMs, LONGER) : usualMs;

/** Learns from an answer that came after so many milliseconds, or never. */
export function learnPatience(answeredAfter: number): void {
  if (answeredAfter > USUAL) reception.note('bad', {});
  else if (answeredAfter < QUICK) reception.forget('bad');
}
