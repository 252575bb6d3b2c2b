import { storedUserId } from '../runtime/store/session';
import { withValues } from '../runtime/withValues';
import type { PageHost } from './PageHost';
import { showView } from './pageDocument';

/** Each look reads one entry of the store. Not every phone tells a covered page what happens above it. */
const LOOKS_EVERY = 500;

/** Stands in the place of a page that is for users only. Once somebody has logged in, the page is loaded anew. */
export function waitForUser({ login }: Pick<PageHost, 'login'>): void {
  const button = withValues(document.createElement('button'), {
    textContent: '登录后继续',
    onclick: () => login(true),
  });
  button.style.cssText =
    'display:block;margin:50% auto;padding:0 calc(40*var(--px));border:0;border-radius:9em;font:inherit;font-size:calc(32*var(--px));line-height:calc(90*var(--px));color:#fff;background:var(--dark-blue)';
  showView(button);
  const look = () => (storedUserId() ? location.reload() : setTimeout(look, LOOKS_EVERY));
  look();
}
