import { fire, listen } from './eventBus';
import { PageNoticeEvent, PagePauseEvent } from './events';
import { onNextTouch } from './onTouch';
import { forgetTaps } from './phone/secondTap';
import { stopwatch } from './stopwatch';
import { loadSessionAndUser } from './store/session';
import { within } from './within';

/** A page that is still in front after this has not been closed, and no other one has opened above it. */
const GIVES_WAY_WITHIN = 3000;

const never = () => Number.POSITIVE_INFINITY;
let sinceLeft = never;
let sinceOpening = never;

/** The time in which the page is in front. Being shown again starts a new visit. */
export const visit = {
  /** Nobody looks at a covered page: it is silent. The phone may load it anew as such. */
  isSeen: document.visibilityState === 'visible',
  /** Whether the page is closing. */
  get wentBack(): boolean {
    return sinceLeft() < GIVES_WAY_WITHIN;
  },
  leave(): void {
    sinceLeft = stopwatch();
  },
  /** Whether another page is about to take the screen. What is tapped until then has been done already. */
  get givesWay(): boolean {
    return visit.wentBack || sinceOpening() < GIVES_WAY_WITHIN;
  },
  giveWay(): void {
    sinceOpening = stopwatch();
  },
};

function forgetOpening(): void {
  forgetTaps();
  sinceOpening = never;
}

/** The page is no longer seen. */
export function endVisit(): void {
  forgetOpening();
  visit.isSeen = false;
  fire(new PagePauseEvent());
}

/** The page is seen again. Other pages may have changed session and user meanwhile; "resume" runs once they are read. */
export function beginVisit(resume?: () => void): void {
  forgetOpening();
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
  const begin = () => visit.isSeen || beginVisit();
  document.addEventListener('visibilitychange', begin, { once: true });
  onNextTouch(begin);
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
    GIVES_WAY_WITHIN,
    new Promise<void>((covered) => {
      stop = listen(PagePauseEvent, () => covered());
    }),
  );
  stop();
}
