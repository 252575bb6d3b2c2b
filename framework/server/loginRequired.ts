import { isDevMode } from '../runtime/development';
import { removeLocal } from '../runtime/localStore';
import { popPage } from '../runtime/routers';
import { appSession, clearUserBean, loadSessionAndUser, saveUserBean } from '../runtime/session';
import { PERSONAL_KEYS } from '../runtime/storeKeys';
import type { LoginEvent } from './events';
import { visit } from './visit';

const LOGIN_PAGE = 'city-app/login.html';

/** Empties the session and all that belongs to the user. */
export function forgetUser(): void {
  clearUserBean();
  saveUserBean();
  PERSONAL_KEYS.forEach(removeLocal);
}

const openLogin = (query = '') => (isDevMode ? alert('请登录') : popPage(LOGIN_PAGE + query));

export function onLoginRequired({ refusedSession }: LoginEvent): void {
  if (refusedSession === undefined) {
    forgetUser();
    openLogin();
    return;
  }
  // A late refusal of an old session must not end the new one.
  loadSessionAndUser();
  if (appSession.id && appSession.id !== refusedSession) return;
  forgetUser();
  if (visit.loginOpened || location.pathname.endsWith(`/${LOGIN_PAGE}`)) return;
  visit.loginOpened = true;
  openLogin('?backtoroot=1');
}
