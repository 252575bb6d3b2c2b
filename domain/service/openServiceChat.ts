import { checkLogin } from '../../framework/runtime/checkLogin';
import { openServiceActivity, type ServiceSourceBean } from '../../framework/runtime/phone/customerService';

/** Opens the chat with the city's service, which knows what the page is about. It talks to those who are logged in. */
export function openServiceChat(source: ServiceSourceBean): void {
  if (checkLogin()) openServiceActivity(source);
}
