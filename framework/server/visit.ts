import { clearAssignmentGuard } from '../runtime/routers';
import { isLoggedIn, loadSessionAndUser } from '../runtime/session';

/** What may happen only once while the page is in front. Being shown again starts a new visit. */
export const visit = {
  wentBack: false,
  loginOpened: false,
};

const allowLogin = () => {
  visit.loginOpened = false;
};

/** The page is shown again. Other pages may have changed session and user meanwhile. */
export function beginVisit(): void {
  clearAssignmentGuard();
  loadSessionAndUser();
  visit.wentBack = false;
  // Who has just closed the login page without logging in is not sent there again before they do something.
  visit.loginOpened = !isLoggedIn();
  if (visit.loginOpened) addEventListener('pointerdown', allowLogin, { once: true, capture: true });
}

/** Leaves the page, once: two quick taps must not close the page below too. */
export function leavePage(leave: () => void): void {
  if (visit.wentBack) return;
  visit.wentBack = true;
  leave();
}
