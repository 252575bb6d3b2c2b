import { isLoggedIn } from '../runtime/session';

/** What may happen only once while the page is in front. Being shown again starts a new visit. */
export const visit = {
  wentBack: false,
  loginOpened: false,
};

const allowLogin = () => {
  visit.loginOpened = false;
};

export function beginVisit(): void {
  visit.wentBack = false;
  // Who has just closed the login page without logging in is not sent there again before they do something.
  visit.loginOpened = !isLoggedIn();
  if (visit.loginOpened) addEventListener('pointerdown', allowLogin, { once: true, capture: true });
}
