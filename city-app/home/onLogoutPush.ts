import { fire } from '../../framework/runtime/eventBus';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { goHome } from '../../framework/runtime/routers';
import { appSession } from '../../framework/runtime/session';
import { LoginEvent } from '../../framework/server/events';
import { forgetUser } from '../../framework/server/loginRequired';

/** The city has ended the user's session, for instance because they logged in on another phone. */
export async function onLogoutPush(message: string): Promise<void> {
  forgetUser();
  if (await showDialog({ message })) fire(new LoginEvent(appSession.id));
  else goHome();
}
