import { fire, listen } from './eventBus';
import { PageNoticeEvent, PagePauseEvent } from './events';
import { forgetTaps } from './phone/secondTap';
import { stopwatch } from './stopwatch';
import { loadSessionAndUser } from './store/session';
import { within } from './within';

/** A page that is still there after this has not been closed. */
const CLOSES_WITHIN = 3000;

let sinceLeft = () => Number.POSITIVE_INFINITY;

/** The time in which the page is in front. Being shown again starts a new visit. */
export const visit = {
  /** Nobody looks at a covered page: it is silent. The phone may load it anew as such. */
  isSeen: document.visibilityState === 'visible',
  /** Whether the page is closing. */
  get wentBack(): boolean {
    return sinceLeft() < CLOSES_WITHIN;
  },
  leave(): void {
    sinceLeft = stopwatch();
  },
};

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

/** Waits until the page that was opened last stands above this one. Not every phone says so. */
export async function untilCovered(): Promise<void> {
  let stop = () => {};
  await within(
    3000,
    new Promise<void>((covered) => {
      stop = listen(PagePauseEvent, () => covered());
    }),
  );
  stop();
}
