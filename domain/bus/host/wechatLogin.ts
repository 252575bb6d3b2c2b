import { wechatPageLogin } from '../../../contract/bus';
import { forgetUser } from '../../../framework/page/loginRequired';
import { textGlobal } from '../../../framework/runtime/globals';
import { writeLocal } from '../../../framework/runtime/store/localStore';
import { loadSession, SESSION_KEY } from '../../../framework/runtime/store/session';
import { ask } from '../../../framework/server/post';
import { text } from '../../../framework/server/sent';

/** Of this tab only: tells a return from our own request from a foreign link. */
const STATE_KEY = 'wechatLoginState';

let leaving = false;

/** Leaves for WeChat's login, which comes back to this address with a code. */
export function leaveForWechatLogin(): void {
  if (leaving) return;
  leaving = true;
  forgetUser();
  const state = crypto.getRandomValues(new Uint32Array(4)).join('');
  sessionStorage.setItem(STATE_KEY, state);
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
  const expected = sessionStorage.getItem(STATE_KEY);
  sessionStorage.removeItem(STATE_KEY);
  // A code serves once: a reload must not use it again.
  history.replaceState({ ...history.state, title: document.title }, '', withoutLogin(location.href));
  if (!expected || state !== expected) return;
  const reply = await ask(wechatPageLogin, { CODE: code, IS_CREATE: 1 });
  if (!reply?.ok) return;
  writeLocal(SESSION_KEY, text(reply.body.SESSION_ID));
  loadSession();
}
