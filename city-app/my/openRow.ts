import { checkLogin } from '../../framework/runtime/checkLogin';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import type { EnterRow } from '../../framework/runtime/globals';
import { callPlugin } from '../../framework/runtime/phone/callPlugin';
import { callService } from '../../framework/runtime/phone/customerService';

/** A row opens a page or something of the phone's own; one that names neither calls the service. */
export function openRow({ url, plugin, needLogin }: EnterRow): void {
  if (!url && !plugin) callService();
  else if (needLogin && !checkLogin()) return;
  else if (url) fire(new ModuleLoadEvent(url));
  else callPlugin(plugin!);
}
