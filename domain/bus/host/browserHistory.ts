import { hasComeBack } from '../../../framework/runtime/hasComeBack';
import { onceLoaded } from '../../../framework/runtime/onceLoaded';
import { hasFolder } from '../pageAddress';

const tell = (state: 2 | 3) => window.callBackViewState?.(state);

/** The user has gone on from this page, which the browser may keep for the way back. */
let isLeft = false;

/** Of this tab only: the address that a page wanted to open when it was shown again. */
const NEXT_KEY = 'nextPage';

/** Opens a page in the place of this one. */
export function openAddress(address: string): void {
  if (!address) return;
  const target = hasFolder(address) ? `../${address}` : address;
  if (!isLeft) {
    location.assign(target);
    return;
  }
  // "Back" leaves out a page that was kept and opens another one untouched. The page that the user came back from can
  // give its own place to the new one.
  sessionStorage.setItem(NEXT_KEY, target);
  history.forward();
}

/** The browser shows this page as it was left. */
function showAgain(): void {
  const next = sessionStorage.getItem(NEXT_KEY);
  sessionStorage.removeItem(NEXT_KEY);
  if (next) location.replace(next);
  else tell(3);
  isLeft = false;
}

/** Browsers say by themselves whether a page is seen; the page hears it as it would from a shell. */
export function reportViewState(): void {
  if (document.hidden) tell(2);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) tell(2);
    else if (!isLeft) tell(3);
  });
  addEventListener('pagehide', () => {
    isLeft = true;
  });
  // A page that the user comes back to is loaded anew, or shown as it was left.
  if (hasComeBack()) onceLoaded(showAgain);
  addEventListener('pageshow', ({ persisted }) => persisted && onceLoaded(showAgain));
}
