import { listen } from '../eventBus';
import { PageNoticeEvent, PagePauseEvent } from '../events';
import { onTouch } from '../onTouch';
import type { ShellAction } from './ShellServices';

// Phones forget questions: the camera is closed in a way that they did not foresee, a dialog goes with a push message,
// a plugin never calls back. Whoever waits for the answer would keep the page's buttons busy until it closes.

/** After how many milliseconds a question counts as unanswered. */
interface Patience {
  /** The page has been in front all the time. */
  inFront?: number;
  /** Something has covered the page, and it is seen again. */
  seenAgain?: number;
  /** From then on a touch that reaches the page shows that nothing lies over it any more. */
  touched?: number;
  /** The same for a page that is seen again. */
  touchedAgain?: number;
}

/** What the phone knows or does by itself. */
const FACT: Patience = { inFront: 5000 };
/** Lies over the page. The second of two quick taps reaches the page before it is there. */
const DIALOG: Patience = { touched: 400 };
/** Takes the page's place. An answer may still come when the page is seen already. */
const SCREEN: Patience = { seenAgain: 1500, touched: 10_000 };
/** As a screen, with work left when it closes: photos get smaller, WeChat is asked who its user is. */
const AT_WORK: Patience = { ...SCREEN, seenAgain: 10_000, touchedAgain: 1500 };
/** As a screen, but only shown: some phones answer before it can be seen. */
const SHOWN: Patience = { ...SCREEN };

/** Photos take their time on a weak network. */
function uploadPatience(request: string): Patience {
  const { files } = JSON.parse(request) as { files: unknown[] };
  return { inFront: 20_000 + 15_000 * files.length, seenAgain: 20_000 };
}

/** Everything that is not a fact. */
const patience: { [Action in ShellAction]?: Patience | ((...values: never[]) => Patience) } = {
  addressPicker: DIALOG,
  showActionSheet: DIALOG,
  showCustomDatePicker: DIALOG,
  showDatePicker: DIALOG,
  showDialog: DIALOG,
  showOptionPicker: DIALOG,

  doAuthorizedLogin: AT_WORK,
  openArrayPayAuthentication: SCREEN,
  openCardAuthentication: SCREEN,
  openGPSSetting: SCREEN,
  photoPicker: AT_WORK,
  scanQRCode: SCREEN,
  takePhotoByArea: AT_WORK,

  doMapBusLineShow: SHOWN,
  doOnekeyShare: SHOWN,
  openNewsDetail: SHOWN,
  openServiceActivity: SHOWN,
  openServiceActivitySendProduct: SHOWN,
  viewImageList: SHOWN,

  // Only the server knows what came of a payment: there is no use in waiting for the phone for long.
  doPayment: { inFront: 60_000, seenAgain: 1500 },

  // These ask the network.
  checkAppVersion: { inFront: 10_000 },
  getCurrentPosition: { inFront: 10_000 },
  getNewsList: { inFront: 20_000 },
  uploadFiles: uploadPatience,
};

function patienceFor(action: string, values: readonly unknown[]): Patience {
  const entry = patience[action as ShellAction] ?? FACT;
  return typeof entry === 'function' ? entry(...(values as never[])) : entry;
}

/** Whether the phone only shows something in the page's place. */
export const isShown = (action: string): boolean => patience[action as ShellAction] === SHOWN;

/** Runs something once an answer can no longer be expected. Gives what ends the watch. */
export function whenUnanswered(action: string, values: readonly unknown[], run: () => void): () => void {
  const never = Number.POSITIVE_INFINITY;
  const entry = patienceFor(action, values);
  const { inFront = never, seenAgain = inFront, touched = never, touchedAgain = touched } = entry;
  let seenSince = Date.now();
  let untilTouched = touched;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const rest = () => clearTimeout(timer);
  const wait = (ms: number) => {
    rest();
    if (ms < never) timer = setTimeout(run, ms);
  };
  const stops = [
    listen(PagePauseEvent, rest),
    listen(PageNoticeEvent, ({ notice }) => {
      if (notice !== 'ONRESUME') return;
      seenSince = Date.now();
      untilTouched = touchedAgain;
      wait(seenAgain);
    }),
    onTouch(() => Date.now() - seenSince > untilTouched && run()),
  ];
  wait(inFront);
  return () => {
    rest();
    for (const stop of stops) stop();
  };
}
