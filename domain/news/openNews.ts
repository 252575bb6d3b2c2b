import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent, PushOutPageEvent } from '../../framework/runtime/events';
import { webAddress } from '../../framework/runtime/places/webAddress';

/** What the host for outer pages shows and shares of a piece of news. */
export interface LinkedNews {
  /** Web address or module token; empty when it leads nowhere. */
  link: string;
  title: string;
  picture?: string;
  description?: string;
}

/** Opens what a piece of news leads to: a page of the web, or one of the app. */
export function openNews({ link, title, picture, description }: LinkedNews): void {
  if (webAddress(link)) fire(new PushOutPageEvent(link, title, picture, description));
  else if (link) fire(new ModuleLoadEvent(link));
}
