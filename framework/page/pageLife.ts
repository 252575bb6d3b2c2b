import { fire } from '../runtime/eventBus';
import { PageNoticeEvent } from '../runtime/events';
import { switchGlobal } from '../runtime/globals';
import { isRecord } from '../runtime/isRecord';
import { consoleWrite, harmless, harmlessAddress, logMessage } from '../runtime/log';
import { loadSessionAndUser } from '../runtime/store/session';
import { toast } from '../runtime/toast';
import { beginVisit, endVisit, expectFirstVisit } from '../runtime/visit';
import { noteTap } from './loginRequired';
import { onPullDown } from './pullDown';

/** What a page does: its server calls and the state that comes from them. Its view only shows it. */
export interface BizDriver {
  /** The page's first work. Session and user are loaded, and the view is on the screen. */
  onPageStart?(): void;
  /** Another page covers this one. Pollers rest by themselves. */
  onPagePause?(): void;
  /** The page is shown again. Another user may have logged in meanwhile. */
  onPageResume?(): void;
  /** A page above closed with a ModuleBackEvent that carried these. onPageResume follows. */
  onBackParams?(params: Readonly<Record<string, unknown>>): void;
  /** The user pulled the page down. Its lists refresh by themselves. */
  onRefresh?(): unknown;
  /** The user tapped an item on the right side of the title bar. */
  onMenuSelect?(menuid: string | number): void;
}

declare global {
  interface Window {
    onBack?: (params: string) => void;
    onMenuSelect?: (menuid: string | number) => void;
  }
}

let driver: BizDriver = {};
/** The driver knows that the page is seen again. */
let isResumed = false;

function logLifecycle(logText: string, toastText: string): void {
  logMessage(harmlessAddress(location.href), logText);
  if (switchGlobal('toastpagenotifylog')) toast(`${location.href}:${toastText}`);
}

function parseBackParams(params: string): Record<string, unknown> {
  const values: unknown = JSON.parse(params);
  if (!isRecord(values)) throw new TypeError('no object');
  return values;
}

/** Some phones call it before "resume", others after it. For the driver it is always before. */
function onBack(params: string): void {
  logLifecycle(`onBack:${harmless(params)}`, `onBack=>${params}`);
  loadSessionAndUser();
  try {
    const values = parseBackParams(params);
    driver.onBackParams?.(values);
  } catch {
    toast('啊哦,页面出错了~');
    logMessage(harmlessAddress(location.href), `返回参数解析错误:${harmless(params)}`);
    return;
  }
  fire(new PageNoticeEvent('ONBACK'));
  if (isResumed && driver.onBackParams) driver.onPageResume?.();
}

export function pausePage(): void {
  logLifecycle('onPause', 'onPause');
  isResumed = false;
  driver.onPagePause?.();
  endVisit();
}

export function resumePage(): void {
  logLifecycle('onResume:', 'onResume');
  isResumed = true;
  beginVisit(() => driver.onPageResume?.());
}

/** Lets the driver hear what the shell calls. */
export function followLife(own: BizDriver): void {
  driver = own;
  window.onBack = onBack;
  expectFirstVisit();
  if (driver.onRefresh) onPullDown(() => driver.onRefresh?.());
  if (!driver.onMenuSelect) return;
  window.onMenuSelect = (menuid) => {
    consoleWrite(`onMenuSelect:${menuid}`);
    // The title bar is the phone's: the page feels no touch.
    noteTap();
    driver.onMenuSelect?.(menuid);
  };
}
