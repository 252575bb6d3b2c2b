import { loadLibrary } from '../../../framework/runtime/loadLibrary';
import { hostLacks } from './hostLacks';
import type { Native } from './Native';
import { showWebToast } from './showWebToast';

const tell = (state: 2 | 3) => window.callBackViewState?.(state);

/** What a page opens before it is loaded takes its place in the history, and "back" would skip it. */
function tellOnceLoaded(): void {
  const later = () => setTimeout(() => tell(3));
  if (document.readyState === 'complete') later();
  else addEventListener('load', later);
}

/** Browsers say by themselves whether a page is seen; the page hears it as it would from a shell. */
function reportViewState(): void {
  if (document.hidden) tell(2);
  document.addEventListener('visibilitychange', () => tell(document.hidden ? 2 : 3));
  // A page that the user comes back to is loaded anew, or shown as it was left.
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  if (visit?.type === 'back_forward') tellOnceLoaded();
  addEventListener('pageshow', ({ persisted }) => persisted && tellOnceLoaded());
}

function openAddress(address: string): void {
  if (address) location.assign(address.split('?')[0]!.includes('/') ? `../${address}` : address);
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
  pullDownAction() {},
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
