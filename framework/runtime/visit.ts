import { stopwatch } from './stopwatch';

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
