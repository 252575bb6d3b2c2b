import { fire } from '../../framework/runtime/eventBus';
import { LoginEvent } from '../../framework/runtime/events';
import { openServiceActivity, type ServiceSourceBean } from '../../framework/runtime/phone/customerService';
import { isLoggedIn } from '../../framework/runtime/session';

/** Opens the chat with the city's service, which knows what the page is about. It talks to those who are logged in. */
export function openServiceChat(source: ServiceSourceBean): void {
  if (isLoggedIn()) openServiceActivity(source);
  else fire(new LoginEvent());
}
