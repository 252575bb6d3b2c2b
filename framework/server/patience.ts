import { recentNotes } from '../runtime/store/recentNotes';

/** How long a question waits after one has waited in vain. */
const LONGER = 10_000;

/** What all pages have learnt of the reception. */
const reception = recentNotes('reception', 30 * 60_000);

/** How long a question waits that usually waits so long. */
export const patienceFrom = (usualMs: number): number =>
  reception.find('bad') ? Math.max(usualMs, LONGER) : usualMs;

/** Learns from an answer that came after so many milliseconds, or never, to a question that usually waits as long. */
export function learnPatience(answeredAfter: number, usualMs: number): void {
  if (answeredAfter > usualMs) reception.note('bad', {});
  else reception.forget('bad');
}
