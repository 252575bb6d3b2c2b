// The older shell, which some phones still have; x_app_Func.ts is for the present one.

import { deviceReady } from '../../../framework/runtime/phone/deviceReady';
import { whenUnanswered } from '../../../framework/runtime/phone/patience';
import type { ShellAction } from '../../../framework/runtime/phone/ShellServices';
import { isSecondTap } from '../../../framework/runtime/phone/secondTap';
import { visit } from '../../../framework/runtime/visit';
import { hostLacks } from './hostLacks';
import type { Native, TitleBarItem } from './Native';
import { needsLogin } from './needsLogin';
import { PullToRefresh } from './PullToRefresh';
import { shellReady } from './shellReady';

/** What the older shell puts into a page. */
interface OlderShell {
  kq_navigation: {
    pushWindows(address: string): void;
    presentWindow(address: string): void;
    popWindowByIndex(index: string): void;
    dissmissWindow(): void;
    pushCustomWindow(options: object): void;
    setCache(key: string, text: string): void;
    getCache(answer: (text?: string) => void, key: string): void;
    getDeviceInfo(answer: () => void, value: string): void;
    setLeftItem(item: object): void;
    setRightItem(item: object): void;
    startImagePicker(answer: (path?: string) => void, many: 0, quality: number, idCardFrame: 0): void;
    /** Answers through callBackAlert. */
    alertMessage(options: object): void;
  };
  kq_pay: {
    isCanPayByApp(answer: (flag?: string) => void, channel: 'wxpay'): void;
    /** Answers through callBackPay. */
    kqpay(channel: string, options: { pay: string }): void;
  };
  kq_toast: { showShortBottom(text: string, success: () => void, failure: () => void): void };
  kq_location: {
    getCurrentPosition(
      success: (position: { lontitude: string | number; latitude: string | number }) => void,
      failure: () => void,
    ): void;
  };
  kq_barcode: {
    encode(
      kind: 'base64',
      text: string,
      success: (picture: string) => void,
      failure: () => void,
      other: '',
    ): void;
  };
}

declare global {
  interface Window extends Partial<OlderShell> {
    callBackAlert?: (index: number) => void;
    callBackPay?: (state: number) => void;
  }
}

/**
 * What the shell calls back with; undefined when it fails, lacks the object, or takes longer than the present shell may
 * for the same.
 */
async function answerOf<Value>(
  action: ShellAction | 'showShortBottom',
  ask: (done: (value?: Value) => void, fail: () => void) => void,
): Promise<Value | undefined> {
  await deviceReady;
  let endWatch = () => {};
  const answer = new Promise<Value | undefined>((resolve) => {
    const fail = () => resolve(undefined);
    endWatch = whenUnanswered(action, [], fail);
    ask(resolve, fail);
  });
  return answer.catch(() => undefined).finally(endWatch);
}

const navigation = () => window.kq_navigation!;

const menuItem = ({ str = '', iconsel = '' }: TitleBarItem, onclick: string) => ({
  icon: '',
  iconsel,
  title: str,
  onclick,
});

function open(how: 'pushWindows' | 'presentWindow', address: string): void {
  if (!address || isSecondTap(address)) return;
  visit.giveWay();
  navigation()[how](address);
}

const openLogin = () => open('presentWindow', '../city-app/login.html?backtoroot=1');

/** This shell tells the page about pause and resume by itself. */
export const app_Func: Native = {
  ready: shellReady,
  Toast: async (text) => {
    await answerOf('showShortBottom', (done, fail) => window.kq_toast!.showShortBottom(text, done, fail));
  },

  Goto(address) {
    if (needsLogin(address)) openLogin();
    else open('pushWindows', address);
  },
  Alert: (address) => open('presentWindow', address),
  AlertOut: () => navigation().dissmissWindow(),
  Back: () => navigation().popWindowByIndex('1'),
  Gohome: () => navigation().pushCustomWindow({ name: 'home' }),
  login: openLogin,

  async Getposition() {
    const position = await answerOf<{ lontitude: string | number; latitude: string | number }>(
      'getCurrentPosition',
      (done, fail) => window.kq_location!.getCurrentPosition(done, fail),
    );
    return position && { longitude: String(position.lontitude), latitude: String(position.latitude) };
  },
  setCache: (name, text) => navigation().setCache(name, text),
  getCache: async (name) =>
    (await answerOf<string>('getCache', (done) => navigation().getCache(done, name))) ?? '',
  HeightLight: (value) => navigation().getDeviceInfo(() => {}, value),
  async code(text) {
    const picture = await answerOf<string>('encodeQRCode', (done, fail) =>
      window.kq_barcode!.encode('base64', text, done, fail, ''),
    );
    return picture && `data:image/png;base64,${picture}`;
  },

  showsItems: true,
  setLeftItem: (item) => navigation().setLeftItem(menuItem(item, 'leftFunc()')),
  setRightItem: (item) => navigation().setRightItem(menuItem(item, 'onMenuSelect()')),
  offerRefresh: () => document.body.append(new PullToRefresh()),
  async alertText(title, msg, button) {
    const index = await answerOf<number>('showDialog', (done) => {
      window.callBackAlert = done;
      navigation().alertMessage({ title, msg, button });
    });
    return Number(index) === 0;
  },

  takesPhotos: false,
  toPhoto: () => answerOf<string>('photoPicker', (done) => navigation().startImagePicker(done, 0, 50, 0)),
  uploadFiles: async (files) => (files.length ? hostLacks() : []),

  doRecordEvent() {},
  setMap: ({ id, direction, longitude, latitude }) =>
    navigation().pushCustomWindow({
      name: 'mapLine',
      line_id: id,
      line_dir: direction,
      site_lon: longitude,
      site_lat: latitude,
    }),

  isCanPayByApp: async () =>
    (await answerOf<string>('getPaymentSupportList', (done) =>
      window.kq_pay!.isCanPayByApp(done, 'wxpay'),
    )) === '1',
  pay_list: async () => hostLacks(),
  async pay(channel, payText) {
    const state = await answerOf<number>('doPayment', (done) => {
      window.callBackPay = done;
      window.kq_pay!.kqpay(`${channel}2`, { pay: payText });
    });
    if (state === undefined) return 'unknown';
    return Number(state) === 1 ? 'paid' : 'not paid';
  },

  getAdInfo: async () => undefined,
  adClick() {},
};
