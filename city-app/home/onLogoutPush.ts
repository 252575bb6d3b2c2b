import { forgetUser } from '../../framework/page/loginRequired';
import { shellHost } from '../../framework/page/shellHost';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { forgetTaps } from '../../framework/runtime/phone/secondTap';
import { goHome } from '../../framework/runtime/places/routers';

/** The city has ended the user's session, for instance because they logged in on another phone. */
export async function onLogoutPush(message: string): Promise<void> {
  forgetUser();
  if (!(await showDialog({ message }))) {
    goHome();
    return;
  }
  // A home below other pages does not hear that they close, and would take this for the login that it opened before.
  forgetTaps();
  shellHost.login(true);
}
