import { storedUserId } from '../runtime/store/session';
import type { PageHost } from './PageHost';
import { showInstead } from './showInstead';

/** Each look reads one entry of the store. Not every phone tells a covered page what happens above it. */
const LOOKS_EVERY = 500;

/** Stands in the place of a page that is for users only. Once somebody has logged in, the page is loaded anew. */
export function waitForUser({ login }: Pick<PageHost, 'login'>): void {
  showInstead('', '登录后继续', () => login(true));
  const look = () => (storedUserId() ? location.reload() : setTimeout(look, LOOKS_EVERY));
  look();
}
