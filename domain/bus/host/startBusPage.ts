import type { PageHost } from '../../../framework/page/PageHost';
import { type BizDriver, pausePage, resumePage } from '../../../framework/page/pageLife';
import { startPage } from '../../../framework/page/startPage';
import { switchGlobal } from '../../../framework/runtime/globals';
import { HTTPException, isLoginRefusal } from '../../../framework/server/failures';
import { setServerManners } from '../../../framework/server/serverManners';
import { dropOutdatedBusData } from '../busData';
import { busManners } from '../busManners';
import { native } from './chooseHost';
import { explainFailure } from './explainFailure';
import { hostReady } from './hostReady';
import { openTarget } from './openTarget';

interface BusPageOptions {
  view: HTMLElement;
  driver?: BizDriver;
  /** The page was opened with Alert. */
  modal?: boolean;
  /** Search pages show short texts above their list, where the keyboard doesn't cover them. */
  searchToast?: (text: string) => void;
  /** Only a user can do what the page is for: where others just say that the session has ended, it opens the login. */
  forUsers?: boolean;
}

declare global {
  interface Window {
    /** The host says: 1 loaded, 2 no longer seen, 3 in front again, 4 shown again after another page closed. */
    callBackViewState?: (state: number) => void;
  }
}

function followHost(): void {
  window.callBackViewState = (state) => {
    if (state === 2) pausePage();
    if (state === 3 || state === 4) resumePage();
  };
}

/** Starts a bus page in whatever host shows it. These pages have a city, a patience and a logging switch of their own. */
export function startBusPage({ view, driver, modal, searchToast, forUsers }: BusPageOptions): void {
  dropOutdatedBusData();
  window.logdebug = switchGlobal('log_status');
  setServerManners({
    ...busManners(),
    // Codes have the operator's words.
    wantsLogin: (failure) => isLoginRefusal(failure) && (forUsers || failure instanceof HTTPException),
    explain: explainFailure,
  });
  followHost();
  const host: PageHost = {
    ...native,
    connect() {
      hostReady();
      if (window.onRefresh) native.offerRefresh();
    },
    Toast: searchToast ? async (text) => searchToast(text) : native.Toast,
    open: openTarget,
    Back: modal ? native.AlertOut : native.Back,
  };
  startPage({ view, driver, host });
}
