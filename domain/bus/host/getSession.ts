import { appSession, loadSession } from '../../../framework/runtime/store/session';
import { native } from './chooseHost';
import { hostReady } from './hostReady';
import { writeSessionCookie } from './sessionCookie';

/** The session for what needs one; without it the login opens and what the user wanted is dropped. */
export async function getSession(): Promise<string | undefined> {
  await hostReady();
  loadSession();
  writeSessionCookie(appSession.id);
  if (appSession.id) return appSession.id;
  native.login();
  return undefined;
}
