/** After this the first tap has led nowhere. */
const OPENS_WITHIN = 3000;
/** Some phones say that they have opened something before it can be seen. */
const SEEN_WITHIN = 1000;

let opened = { what: '', until: 0 };

/** Whether a tap wants what the one before is just opening. */
export function isSecondTap(what: string): boolean {
  if (what === opened.what && Date.now() < opened.until) return true;
  opened = { what, until: Date.now() + OPENS_WITHIN };
  return false;
}

/** The phone has answered: soon the same tap is a new wish. */
export function endTap(what: string): void {
  if (what === opened.what) opened.until = Date.now() + SEEN_WITHIN;
}

/** The page has been left, or is seen again: every tap is a new wish. */
export function forgetTaps(): void {
  opened.until = 0;
}
