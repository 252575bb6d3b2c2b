/** After this the first tap has led nowhere. */
const OPENS_WITHIN = 3000;

let opened = { what: '', until: 0 };

/** Whether a tap wants what the one before is just opening. */
export function isSecondTap(what: string): boolean {
  if (what === opened.what && Date.now() < opened.until) return true;
  opened = { what, until: Date.now() + OPENS_WITHIN };
  return false;
}

/** What was opened is no longer there, or never was: every tap is a new wish. */
export function forgetTaps(): void {
  opened.until = 0;
}
