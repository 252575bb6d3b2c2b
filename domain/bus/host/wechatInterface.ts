import { type WechatConfig, wechatPageConfig } from '../../../contract/bus';
import { loadScript } from '../../../framework/runtime/loadScript';
import { ask } from '../../../framework/server/post';
import { number, type Sent, text } from '../../../framework/server/sent';

/** The part of WeChat's script interface that the pages use. */
export interface WeChat {
  config(options: object): void;
  ready(run: () => void): void;
  error(run: () => void): void;
  getLocation(options: {
    type: 'wgs84';
    success(position: { longitude: number; latitude: number }): void;
    fail(): void;
    cancel(): void;
  }): void;
  openLocation(options: { longitude: number; latitude: number }): void;
  scanQRCode(options: {
    needResult: 1;
    scanType: string[];
    success(scanned: { resultStr: string }): void;
    fail(): void;
    cancel(): void;
  }): void;
  chooseImage(options: {
    count: number;
    sizeType: string[];
    sourceType: string[];
    success(chosen: { localIds: string[] }): void;
    fail(): void;
    cancel(): void;
  }): void;
  chooseWXPay(options: Record<string, unknown>): void;
  onMenuShareTimeline(options: SharedLink): void;
  onMenuShareAppMessage(options: SharedLink): void;
}

interface SharedLink {
  title: string;
  desc: string;
  link: string;
  imgUrl: string;
  success(): void;
}

declare global {
  interface Window {
    wx?: WeChat;
  }
}

const INTERFACES: (keyof WeChat)[] = [
  'getLocation',
  'openLocation',
  'scanQRCode',
  'chooseImage',
  'chooseWXPay',
  'onMenuShareTimeline',
  'onMenuShareAppMessage',
];

/** The fields of a prepared payment: pairs joined by "&", the value all that follows the first "=". */
export function payFields(payText: string): Record<string, string> {
  const fields = payText.split('&').map((pair) => {
    const [, key = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair)!;
    return [key === 'timeStamp' ? 'timestamp' : key, value];
  });
  return Object.fromEntries(fields.filter(([key]) => key && key !== 'appId'));
}

type AskConfig = (URL: string) => Promise<Sent<WechatConfig> | undefined>;

/** Bus pages leave it to WeChat whether the answer will do. */
const askBusConfig: AskConfig = async (URL) => (await ask(wechatPageConfig, { URL }))?.body;

async function configured(askConfig: AskConfig): Promise<WeChat | undefined> {
  const [config] = await Promise.all([
    askConfig(location.href.replace(/#.*/, '')),
    loadScript('https://res.wx.qq.com/open/js/jweixin-1.2.0.js'),
  ]);
  const wx = window.wx;
  if (!config || !wx) return undefined;
  wx.config({
    debug: false,
    appId: text(config.APPID),
    timestamp: number(config.TIMESTAMP),
    nonceStr: text(config.NONCE_STR),
    signature: text(config.SIGN),
    jsApiList: INTERFACES,
  });
  return new Promise((resolve) => {
    wx.ready(() => resolve(wx));
    wx.error(() => resolve(undefined));
  });
}

let interfaceLoad: Promise<WeChat | undefined> | undefined;

/** WeChat's interface once it is ready; undefined when WeChat refuses it. */
export function wechat(askConfig = askBusConfig): Promise<WeChat | undefined> {
  interfaceLoad ??= configured(askConfig).catch(() => undefined);
  return interfaceLoad;
}
