import { listen } from '../../../framework/runtime/eventBus';
import { ModuleBackEvent, ModuleLoadEvent, ToastEvent } from '../../../framework/runtime/events';
import { switchGlobal } from '../../../framework/runtime/globals';
import { dropRepeatedAddresses } from '../../../framework/runtime/routers';
import { loadSessionAndUser } from '../../../framework/runtime/session';
import { tellShell } from '../../../framework/runtime/shell';
import { within } from '../../../framework/runtime/within';
import { LoginEvent, RecordEvent } from '../../../framework/server/events';
import { showView } from '../../../framework/server/pageDocument';
import type { BizDriver } from '../../../framework/server/startPage';
import { beginVisit, leavePage, visit } from '../../../framework/server/visit';
import { dropOutdatedBusData } from '../busData';
import { native } from './chooseHost';
import { openTarget } from './openTarget';

/** What a bus page does. Its server calls begin at once; what it asks of the host waits by itself. */
export interface BusPageDriver extends Pick<BizDriver, 'onPageStart' | 'onPageResume' | 'onMenuSelect'> {
  /** The page is no longer seen. */
  onPagePause?(): void;
}

export interface BusPageOptions {
  view: HTMLElement;
  driver?: BusPageDriver;
  /** The page was opened with Alert. */
  modal?: boolean;
  /** Search pages show short texts above their list, where the keyboard doesn't cover them. */
  searchToast?: (text: string) => void;
}

declare global {
  interface Window {
    /** The host says: 1 loaded, 2 no longer seen, 3 in front again, 4 shown again after another page closed. */
    callBackViewState?: (state: number) => void;
  }
}

/** Some hosts never report that a toast was shown; what follows it must not wait for ever. */
const TOAST_PATIENCE = 2000;

function registerHandlers({ modal, searchToast }: BusPageOptions): void {
  listen(ToastEvent, ({ text, onToastDone }) => {
    if (!text) return;
    const shown = searchToast ? new Promise<void>(() => {}) : native.Toast(text);
    searchToast?.(text);
    within(TOAST_PATIENCE, shown).then(onToastDone);
  });
  listen(LoginEvent, () => {
    if (!visit.loginOpened) native.login();
    visit.loginOpened = true;
  });
  listen(RecordEvent, ({ eventId, information }) => native.doRecordEvent(eventId, information));
  listen(ModuleBackEvent, () => leavePage(() => (modal ? native.AlertOut() : native.Back())));
  listen(ModuleLoadEvent, ({ target }) => typeof target === 'string' && openTarget(target));
}

function setHostCallbacks(driver?: BusPageDriver): void {
  window.callBackViewState = (state) => {
    if (state === 2) driver?.onPagePause?.();
    if (state === 3 || state === 4) {
      beginVisit();
      driver?.onPageResume?.();
    }
  };
  window.onMenuSelect = (menuid) => driver?.onMenuSelect?.(menuid);
}

/** Lists listen for the shell's pull-down, which bus pages have to ask for. */
function allowPullDown(): void {
  if (window.onRefresh) tellShell('x_ui', 'setRefreshFlag', true);
}

/** Starts a bus page in whatever host shows it: its view first, then whatever the view does not need. */
export function startBusPage(options: BusPageOptions): void {
  const { view, driver } = options;
  dropOutdatedBusData();
  // These pages have a logging switch of their own.
  window.logdebug = switchGlobal('log_status');
  showView(view);
  registerHandlers(options);
  dropRepeatedAddresses();
  setHostCallbacks(driver);

  loadSessionAndUser();
  // First: a browser says by now whether the page is seen.
  native.ready().then(allowPullDown);
  driver?.onPageStart();
}
