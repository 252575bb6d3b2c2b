import { moduleTokenToUrl } from '../../framework/page/moduleLoader';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { isLoggedIn } from '../../framework/runtime/store/session';

/** What somebody wants to see who has to log in first. */
let wanted = '';

function needsLogin(moduleToken: string): boolean {
  const address = moduleTokenToUrl(moduleToken) ?? '';
  const pages = textGlobal('loginconfig').split(';');
  return pages.some((page) => page && address.includes(page));
}

/** Opens the page that a module token names. Some of them only open after a login. */
export function openModule(moduleToken: string): void {
  wanted = needsLogin(moduleToken) && !checkLogin() ? moduleToken : '';
  if (!wanted) fire(new ModuleLoadEvent(moduleToken));
}

/** Who comes back from the login gets to see what they wanted. */
export function openWanted(): void {
  if (wanted && isLoggedIn()) openModule(wanted);
  wanted = '';
}
