import { wechatPageLogin } from '../../../contract/bus';
import { forgetUser, noteLoginClosed } from '../../../framework/page/loginRequired';
import { textGlobal } from '../../../framework/runtime/globals';
import { parseObject, writeLocal } from '../../../framework/runtime/store/localStore';
import { pageText } from '../../../framework/runtime/store/pageText';
import { appSession, loadSession, SESSION_KEY } from '../../../framework/runtime/store/session';
import { onSeenAgain } from '../../../framework/runtime/visit';
import { ask } from '../../../framework/server/post';
import { text } from '../../../framework/server/sent';

/** Of this tab only: tells a return from our own request from a foreign link. */
const STATE_KEY = 'wechatLoginState';
/** What the page has kept for itself: it goes on after the login. */
const KEPT_KEY = 'wechatLoginVisit';

/** This page has gone to the login. */
const isLeft = pageText('leftForLogin', 'phone');

/**
 * Who has logged in finds the page above itself, and must not meet it a second time on the way back. WeChat keeps both in
 * the history, even when one is asked to take the other's place.
 */
export function leaveOutLogin(): void {
  onSeenAgain(() => {
    if (!isLeft.read()) return;
    if (appSession.id) history.back();
    else isLeft.keep('');
  });
}

/** Leaves for WeChat's login, which comes back to this address with a code. */
export function leaveForWechatLogin(): void {
  forgetUser();
  const state = crypto.getRandomValues(new Uint32Array(4)).join('');
  sessionStorage.setItem(STATE_KEY, state);
  sessionStorage.setItem(KEPT_KEY, JSON.stringify(history.state));
  isLeft.keep('1');
  const query = new URLSearchParams({
    appid: textGlobal('appid'),
    redirect_uri: location.href.replace(/#.*/, ''),
    response_type: 'code',
    scope: 'snsapi_userinfo',
    state,
  });
  location.href = `https://open.weixin.qq.com/connect/oauth2/authorize?${query}#wechat_redirect`;
}

/** The address without what WeChat added; all else in it belongs to the page. */
export function withoutLogin(address: string): string {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(address)!;
  const pairs = query.split('&').filter((pair) => pair && !/^(code|state)=/.test(pair));
  return pairs.length ? `${path}?${pairs.join('&')}` : path;
}

/** Ends a login that was begun here: exchanges the code in the address for a session. */
export async function finishWechatLogin(code: string, state?: string): Promise<void> {
  const isOurs = Boolean(state) && state === sessionStorage.getItem(STATE_KEY);
  sessionStorage.removeItem(STATE_KEY);
  const kept = isOurs ? parseObject(sessionStorage.getItem(KEPT_KEY) ?? '') : history.state;
  // It may hold what the user has typed.
  sessionStorage.removeItem(KEPT_KEY);
  // A code serves once: a reload must not use it again.
  history.replaceState({ ...kept, title: document.title }, '', withoutLogin(location.href));
  // It was the page below that has left, perhaps at a second tap.
  isLeft.keep('');
  if (!isOurs) return;
  const reply = await ask(wechatPageLogin, { CODE: code, IS_CREATE: 1 });
  // WeChat would come back at once, again and again.
  if (!reply?.ok) return noteLoginClosed();
  writeLocal(SESSION_KEY, text(reply.body.SESSION_ID));
  loadSession();
}
