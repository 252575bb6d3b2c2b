import { loadLibrary } from '../../../framework/runtime/loadLibrary';
import { hostLacks } from './hostLacks';
import type { Native } from './Native';
import { PullToRefresh } from './PullToRefresh';
import { showWebToast } from './showWebToast';

const tell = (state: 2 | 3) => window.callBackViewState?.(state);

/** The user has gone on from this page, which the browser may keep for the way back. */
let isLeft = false;

/** Of this tab only: the address that a page wanted to open when it was shown again. */
const NEXT_KEY = 'nextPage';

function openAddress(address: string): void {
  if (!address) return;
  const target = address.split('?')[0]!.includes('/') ? `../${address}` : address;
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

/** What a page opens before it is loaded takes its place in the history, and "back" would skip it. */
function onceLoaded(run: () => void): void {
  const later = () => setTimeout(run);
  if (document.readyState === 'complete') later();
  else addEventListener('load', later);
}

/** Browsers say by themselves whether a page is seen; the page hears it as it would from a shell. */
function reportViewState(): void {
  if (document.hidden) tell(2);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) tell(2);
    else if (!isLeft) tell(3);
  });
  addEventListener('pagehide', () => {
    isLeft = true;
  });
  // A page that the user comes back to is loaded anew, or shown as it was left.
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (visit?.type === 'back_forward') onceLoaded(showAgain);
  addEventListener('pageshow', ({ persisted }) => persisted && onceLoaded(showAgain));
}

const goBack = () => history.back();

/** A desktop browser: no phone, no session. */
export const pc_func: Native = {
  ready: async () => reportViewState(),
  Toast: showWebToast,

  Goto: openAddress,
  Alert: openAddress,
  AlertOut: goBack,
  Back: goBack,
  Gohome: () => openAddress('wx_index.html'),
  login: hostLacks,

  Getposition: async () => undefined,
  setCache() {},
  getCache: async () => '',
  HeightLight() {},
  async code(text) {
    const qrcode = await loadLibrary('qrcode');
    const picture = qrcode(0, 'M');
    // Readers of codes from the web expect the text in Base64.
    picture.addData(btoa(String.fromCharCode(...new TextEncoder().encode(text))));
    picture.make();
    return picture.createDataURL(6);
  },

  showsItems: false,
  setLeftItem() {},
  setRightItem() {},
  offerRefresh: () => document.body.append(new PullToRefresh()),
  alertText: async (_title, msg) => confirm(msg),

  takesPhotos: false,
  toPhoto: async () => hostLacks(),
  uploadFiles: async (files) => (files.length ? hostLacks() : []),

  doRecordEvent() {},
  setMap() {},

  isCanPayByApp: async () => false,
  pay_list: async () => hostLacks(),
  async pay() {
    hostLacks();
    return 'not paid';
  },

  getAdInfo: async () => undefined,
  adClick() {},
};
