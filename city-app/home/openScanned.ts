import { moduleTokenToUrl } from '../../framework/page/moduleLoader';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { webAddress } from '../../framework/runtime/places/webAddress';
import { toast } from '../../framework/runtime/toast';
import { openModule } from './openModule';

const PAGE_OF_THE_APP = /^(bus|buscard|city|shop|trial)-app\//;

/** Opens what a scanned code leads to. Anybody can print a code: only pages of the app and web pages open. */
export function openScanned(code: string): void {
  const text = code.trim();
  if (webAddress(text)) fire(new ModuleLoadEvent(text));
  else if (text.startsWith('module=') && PAGE_OF_THE_APP.test(moduleTokenToUrl(text) ?? '')) {
    openModule(text);
  } else toast('无法识别的二维码');
}
