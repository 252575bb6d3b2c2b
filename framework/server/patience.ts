import { recentNotes } from '../runtime/store/recentNotes';

/** Whoever is answered this soon has good reception. */
const QUICK = 1000;

const LONGEST = 20_000;

/** What all pages have learnt of the reception: how long questions wait by now. */
const patience = recentNotes<{ ms: number }>('patience', 30 * 60_000);

/** How long a question waits; at first so long as is given. */
export const patienceFrom = (firstMs: number): number =>
  Math.max(firstMs, Math.min(Number(patience.find('ms')?.ms) || 0, LONGEST));

/**
 * Learns from an answer that came after so many milliseconds, or never, and from how long a question would have waited for
 * it. Several that waited at once in vain say no more than one.
 */
export function learnPatience(answeredAfter: number, waitedMs: number): void {
  const longer = waitedMs < 10_000 ? 10_000 : LONGEST;
  if (answeredAfter < QUICK) patience.forget('ms');
  else if (answeredAfter > waitedMs && longer > patienceFrom(0)) patience.note('ms', { ms: longer });
}
