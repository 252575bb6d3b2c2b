import { fire, listen } from '../runtime/eventBus';
import { PageNoticeEvent, PagePauseEvent } from '../runtime/events';
import { forgetTaps } from '../runtime/phone/secondTap';
import { loadSessionAndUser } from '../runtime/store/session';
import { visit } from '../runtime/visit';

export { visit };

/** The page is no longer seen. */
export function endVisit(): void {
  forgetTaps();
  visit.isSeen = false;
  fire(new PagePauseEvent());
}

/** The page is seen again. Other pages may have changed session and user meanwhile; "resume" runs once they are read. */
export function beginVisit(resume?: () => void): void {
  forgetTaps();
  loadSessionAndUser();
  visit.isSeen = true;
  resume?.();
  fire(new PageNoticeEvent('ONRESUME'));
}

/** A page that has begun unseen may be in front before it can hear the phone's "resume". Who touches it sees it. */
export function expectFirstVisit(): void {
  // It may have been shown while its scripts were loading.
  visit.isSeen ||= document.visibilityState === 'visible';
  if (visit.isSeen) return;
  for (const type of ['visibilitychange', 'pointerdown']) {
    document.addEventListener(type, () => visit.isSeen || beginVisit(), { once: true, capture: true });
  }
}

/** Leaves the page, once: two quick taps must not close the page below too. */
export function leavePage(leave: () => void): void {
  if (visit.wentBack) return;
  visit.leave();
  leave();
}

/** Runs something whenever the page is seen again. Gives what ends this. */
export const onSeenAgain = (run: () => void): (() => void) =>
  listen(PageNoticeEvent, ({ notice }) => notice === 'ONRESUME' && run());
