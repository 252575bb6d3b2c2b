import { listen } from './eventBus';
import { PageNoticeEvent } from './events';

// Phones forget questions: the camera is closed in a way that they did not foresee, a dialog goes with a push message.
// Whoever waits for the answer would keep the page's buttons busy until it closes.

/** Screens that take the page's place while they ask. */
const SCREENS = [
  'doAuthorizedLogin',
  'doOnekeyShare',
  'doPayment',
  'openArrayPayAuthentication',
  'openCardAuthentication',
  'photoPicker',
  'scanQRCode',
  'takePhotoByArea',
];

/** Dialogs and pickers that lie over the page while they ask. */
const OVERLAYS = [
  'addressPicker',
  'showActionSheet',
  'showCustomDatePicker',
  'showDatePicker',
  'showDialog',
  'showOptionPicker',
];

/** An answer may still come when the page is seen already. */
const LATE = 1500;
/** The second of two quick taps reaches the page before the dialog is there. */
const QUICK = 400;

function onReturn(run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const stop = listen(PageNoticeEvent, ({ notice }) => {
    if (notice === 'ONRESUME') timer = setTimeout(run, LATE);
  });
  return () => {
    stop();
    clearTimeout(timer);
  };
}

function onTouch(run: () => void): () => void {
  const askedAt = Date.now();
  const touched = () => {
    if (Date.now() - askedAt > QUICK) run();
  };
  document.addEventListener('pointerdown', touched, true);
  return () => document.removeEventListener('pointerdown', touched, true);
}

/**
 * Runs something once the user can no longer answer an action: soon after the page is seen again or, for what lies over
 * the page, with the first touch that reaches the page. Gives what ends the watch.
 */
export function whenUnanswered(action: string, run: () => void): () => void {
  if (SCREENS.includes(action)) return onReturn(run);
  return OVERLAYS.includes(action) ? onTouch(run) : () => {};
}
