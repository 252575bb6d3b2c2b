import { fire } from '../../runtime/eventBus';
import { ModuleLoadEvent } from '../../runtime/events';

declare global {
  interface Window {
    url1?: string;
    url2?: string;
    pushToUrl1?: () => void;
    pushToUrl2?: () => void;
  }
}

/** The phone reads a banner of exactly two pictures from the page's globals, and opens through them where they lead. */
export function tellHostOfTwo(pictures: readonly string[], targets?: readonly string[]): void {
  if (pictures.length !== 2) return;
  [window.url1, window.url2] = pictures;
  if (!targets) return;
  const [first, second] = targets.map((target) => () => {
    if (target) fire(new ModuleLoadEvent(target));
  });
  Object.assign(window, { pushToUrl1: first, pushToUrl2: second });
}
