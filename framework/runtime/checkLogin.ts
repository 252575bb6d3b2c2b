import { fire } from './eventBus';
import { LoginEvent } from './events';
import { isLoggedIn } from './store/session';

/** For what only users can do: gives whether somebody is logged in. Who is not gets to the login. */
export function checkLogin(): boolean {
  if (!isLoggedIn()) fire(new LoginEvent());
  return isLoggedIn();
}
