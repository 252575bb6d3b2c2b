import { fire } from '../../../framework/runtime/eventBus';
import { LoginEvent } from '../../../framework/runtime/events';
import { appSession, loadSession } from '../../../framework/runtime/store/session';
import { writeSessionCookie } from '../../../framework/runtime/store/sessionCookie';
import { hostReady } from './hostReady';

/** The session for what needs one; without it the login opens and what the user wanted is dropped. */
export async function getSession(): Promise<string | undefined> {
  await hostReady();
  loadSession();
  if (appSession.id) {
    writeSessionCookie(appSession.id);
    return appSession.id;
  }
  // As for a refused call: who has just closed the login is not sent there again before they do something.
  fire(new LoginEvent(''));
  return undefined;
}
