import { isDevMode } from '../development';
import { textGlobal } from '../globals';
import { consoleWrite, harmlessAddress } from '../log';
import { onceLoaded } from '../onceLoaded';
import { isInBrowser } from '../phone/isInBrowser';
import { isSecondTap } from '../phone/secondTap';
import { visit } from '../visit';

/** The icons of the title bar's right side; a global of the same name holds the icon's file name. */
type RouterMenuType =
  'CART' | 'LOSE_TICKET' | 'BOOK_MEAL_LIST' | 'BLUE_QUESTION_MARK' | 'CONSUME_RECORD' | 'SHARE';

/** How the shell shows the page that is opened. */
export interface TitleBar {
  /** Title; without one the shell takes the document's. */
  _t?: string;
  /** Title bar shown. */
  _tv?: boolean;
  /** Pull-down refresh. */
  _rv?: boolean;
  /** Back button shown. */
  _bbv?: boolean;
  /** Icon on the right side. */
  _rm?: RouterMenuType;
  /** Colours of the title, the bar, the back button and the icon. */
  _tc?: string;
  _bc?: string;
  _bbc?: string;
  _mbc?: string;
  /** Only the shell knows what these two do. */
  _abs?: boolean;
  _im?: boolean;
}

/** Adds a pair to the address, unless the address says something about the key already. */
export function appendQueryParam(address: string, key: string, value: unknown): string {
  const text = String(value ?? '');
  if (!text || (key && address.includes(key))) return address;
  const pair = (key && `${key}=`) + encodeURIComponent(text).replace(/%20/g, '+');
  return `${address}${address.includes('?') ? '&' : '?'}${pair}`;
}

const appendAll = (address: string, pairs: object): string =>
  Object.entries(pairs).reduce((sofar, [key, value]) => appendQueryParam(sofar, key, value), address);

/** Where a plain browser begins. */
const BROWSER_HOME = '../bus-app/wx_index.html';

/** In a plain browser no shell sees the address: there the page gives way to the one that it means. */
function goInBrowser(address: string): void {
  const [, verb, page] = /^kqapp:\/\/(\w+)\/?(.*)/i.exec(address) ?? [];
  if (verb === 'goback' && history.length > 1) history.back();
  else if (verb === 'goback' || verb === 'home') location.href = BROWSER_HOME;
  else {
    const next = new URL(verb ? `../${page}` : address, location.href).href;
    // Browsers take the same address for the same visit, and keep what that was for.
    if (next === location.href) history.replaceState(null, '');
    location.href = next;
  }
}

/** Hands an address to the shell, which sees every "kqapp://" address that a page goes to. */
export function assignUrl(address: string): void {
  if (isSecondTap(address)) return;
  if (isDevMode) {
    alert(`ASSGIN:URL=>${address}`);
    return;
  }
  if (address.startsWith('kqapp:')) visit.giveWay();
  consoleWrite(`ASSGIN:URL=>${harmlessAddress(address)}`);
  if (isInBrowser()) onceLoaded(() => goInBrowser(address));
  else location.href = address;
}

/** Opens a page on top of this one. */
export function openPage(pageAddress: string, bar: TitleBar = {}): void {
  const icon = bar._rm && textGlobal(bar._rm);
  assignUrl(
    appendAll(`kqapp://open/${pageAddress}`, {
      _t: bar._t,
      _tv: bar._tv ?? true,
      _rv: bar._rv ?? false,
      _tc: bar._tc,
      _bc: bar._bc,
      _abs: bar._abs ?? true,
      _bbv: bar._bbv ?? true,
      _bbc: bar._bbc,
      _mbc: bar._mbc,
      _im: bar._im ?? true,
      _rm: icon && `${icon}.png`,
    }),
  );
}

/** Opens a page as a modal one. */
export const popPage = (pageAddress: string): void => assignUrl(`kqapp://pop/${pageAddress}`);

/** Closes this page; the page below receives the text. */
export function goBack(backText = '', inFlag = false): void {
  const address = 'kqapp://goback';
  assignUrl(backText ? appendAll(`${address}/${backText}`, { _in: inFlag, _op: true, _bbv: true }) : address);
}

/** Goes to the shell's home, with a number above 0 to that tab. */
export const goHome = (tab = 0): void =>
  assignUrl(tab > 0 ? appendQueryParam('kqapp://home', 'select', tab) : 'kqapp://home');
