import { appSession, loadSession } from '../../../framework/runtime/store/session';
import { writeSessionCookie } from '../../../framework/runtime/store/sessionCookie';
import { native } from './chooseHost';
import { hostReady } from './hostReady';

/** The session for what needs one; without it the login opens and what the user wanted is dropped. */
export async function getSession(): Promise<string | undefined> {
  await hostReady();
  loadSession();
  if (appSession.id) {
    writeSessionCookie(appSession.id);
    return appSession.id;
  }
  native.login();
  return undefined;
}
