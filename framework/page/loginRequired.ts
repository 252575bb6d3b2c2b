import type { LoginEvent } from '../runtime/events';
import { hasComeBack } from '../runtime/hasComeBack';
import { onTouch } from '../runtime/onTouch';
import { forgetUsersEntries } from '../runtime/store/handOver';
import {
  appSession,
  clearUserBean,
  isLoggedIn,
  loadSessionAndUser,
  saveUserBean,
} from '../runtime/store/session';
import { onSeenAgain, visit } from '../runtime/visit';

const LOGIN_PAGE = 'city-app/login.html';

/** After this the tap that asked for the login has led nowhere. */
const OPENS_WITHIN = 3000;

/** When this visit has opened the login; undefined when refused calls may open it. */
let openedAt: number | undefined;
let wasRefused = false;

/** Who has just closed the login page without logging in is not sent there again before they do something. */
export function noteLoginClosed(): void {
  openedAt = 0;
}

// Browsers load a page anew for who comes back to it.
if (hasComeBack()) noteLoginClosed();
onSeenAgain(() => {
  openedAt = isLoggedIn() ? undefined : 0;
});
/** The user does something: what they ask for may open the login again. */
export function noteTap(): void {
  if (Date.now() - (openedAt ?? 0) > OPENS_WITHIN) openedAt = undefined;
}
onTouch(noteTap);

/** Empties the session and all that belongs to the user. */
export function forgetUser(): void {
  clearUserBean();
  saveUserBean();
  forgetUsersEntries();
}

/** Whether a call was refused for want of a login. What needs one then says so, and not that it failed. */
export const isLoginWanted = (): boolean => wasRefused && !appSession.id;

/** Opens the login page, unless one is on its way. `open` gets whether the way back leads home. */
export function onLoginRequired({ refusedSession }: LoginEvent, open: (toRoot: boolean) => void): void {
  const isRefusal = refusedSession !== undefined;
  if (isRefusal) {
    // A late refusal of an old session must not end the new one.
    loadSessionAndUser();
    if (appSession.id && appSession.id !== refusedSession) return;
  }
  wasRefused = isRefusal;
  forgetUser();
  const isOpening = Date.now() - (openedAt ?? 0) < OPENS_WITHIN;
  const isUnwanted = isRefusal && (openedAt !== undefined || !visit.isSeen);
  if (isOpening || isUnwanted || location.pathname.endsWith(`/${LOGIN_PAGE}`)) return;
  openedAt = Date.now();
  open(isRefusal);
}
