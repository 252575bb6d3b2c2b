import { isDevMode } from '../runtime/development';
import { deviceReady, listenDeviceReady } from '../runtime/deviceReady';
import { fire } from '../runtime/eventBus';
import { ToastEvent } from '../runtime/events';
import { switchGlobal } from '../runtime/globals';
import { isRecord } from '../runtime/isRecord';
import { consoleWrite, logMessage } from '../runtime/log';
import type { PlaceFamily } from '../runtime/places';
import { clearAssignmentGuard, dropRepeatedAddresses } from '../runtime/routers';
import { loadSessionAndUser } from '../runtime/session';
import { registerToast } from '../runtime/toast';
import { registerCityHandlers } from './cityEvents';
import { addDevTestPanel, prepareDevelopment } from './developmentPage';
import { PageNoticeEvent } from './events';
import { setPlaceFamily } from './moduleLoader';
import { injectScript, showView } from './pageDocument';
import { setAfterCall } from './post';
import { beginVisit } from './visit';

/** What a page does: its server calls and the state that comes from them. Its view only shows it. */
export interface BizDriver {
  /** The page's first work. Session and user are loaded. */
  onPageStart(): void;
  /** A page above closed with a ModuleBackEvent that carried these. */
  onBackParams?(params: Readonly<Record<string, unknown>>): void;
  /** The page is shown again. Another user may have logged in meanwhile. */
  onPageResume?(): void;
  /** The user pulled the page down. */
  onRefresh?(): void;
  /** The user tapped an item on the right side of the title bar. */
  onMenuSelect?(menuid: string | number): void;
}

export interface PageOptions {
  view?: HTMLElement;
  driver?: BizDriver;
  /** The pages that this one opens by place, or by module token with their title-bar flags. */
  places?: PlaceFamily;
  /** Colour behind the view. */
  background?: string;
  /** The same address opens only once until the page has been covered and is back. */
  dropRepeatedAddress?: boolean;
  /** Runs after every successful call: checkPointTask on pages whose calls complete point tasks. */
  afterCall?: (path: string) => void;
}

declare global {
  interface Window {
    onBack?: (params: string) => void;
    onRefresh?: () => void;
    onMenuSelect?: (menuid: string | number) => void;
  }
}

function logLifecycle(logText: string, toastText: string): void {
  logMessage(location.href, logText);
  if (switchGlobal('toastpagenotifylog')) fire(new ToastEvent(`${location.href}:${toastText}`));
}

function parseBackParams(params: string): Record<string, unknown> {
  const values: unknown = JSON.parse(params);
  if (!isRecord(values)) throw new TypeError('no object');
  return values;
}

function onBack(driver: BizDriver | undefined, params: string): void {
  logLifecycle(`onBack:${params}`, `onBack=>${params}`);
  loadSessionAndUser();
  try {
    const values = parseBackParams(params);
    driver?.onBackParams?.(values);
  } catch {
    fire(new ToastEvent('啊哦,页面出错了~'));
    logMessage(location.href, `返回参数解析错误:${params}`);
    return;
  }
  fire(new PageNoticeEvent('ONBACK'));
}

function onPause(): void {
  logLifecycle('onPause', 'onPause');
  clearAssignmentGuard();
}

function onResume(driver: BizDriver | undefined): void {
  logLifecycle('onResume:', 'onResume');
  beginVisit();
  driver?.onPageResume?.();
  fire(new PageNoticeEvent('ONRESUME'));
}

function installShellCallbacks(driver: BizDriver | undefined): void {
  window.onBack = (params) => onBack(driver, params);
  if (driver?.onRefresh) {
    window.onRefresh = () => {
      consoleWrite('onRefresh:');
      driver.onRefresh?.();
    };
  }
  if (driver?.onMenuSelect) {
    window.onMenuSelect = (menuid) => {
      consoleWrite(`onMenuSelect:${menuid}`);
      driver.onMenuSelect?.(menuid);
    };
  }
}

/** Starts a page: its view first, then whatever the view does not need. */
export function startPage(options: PageOptions): void {
  const { view, driver } = options;
  if (isDevMode) prepareDevelopment();
  showView(view, options.background);

  registerToast();
  registerCityHandlers();
  if (options.places) setPlaceFamily(options.places);
  if (options.dropRepeatedAddress) dropRepeatedAddresses();
  if (options.afterCall) setAfterCall(options.afterCall);

  // The driver finds the view drawn. It may name icons of the title bar; a missing script must not hold it up.
  const startDriver = () => {
    loadSessionAndUser();
    driver?.onPageStart();
  };
  if (isDevMode) setTimeout(startDriver);
  else injectScript('js/routermenu.js', startDriver);

  listenDeviceReady();
  injectScript('bridge.js');
  installShellCallbacks(driver);
  deviceReady.then(() => {
    document.addEventListener('pause', onPause);
    document.addEventListener('resume', () => onResume(driver));
  });
  if (isDevMode) {
    addDevTestPanel({ onBack: window.onBack!, onPause, onResume: () => onResume(driver) });
  }
}
