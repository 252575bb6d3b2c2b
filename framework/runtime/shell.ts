import { deviceReady, waitForDevice } from './deviceReady';
import { isRecord } from './isRecord';
import { consoleWrite, harmless } from './log';
import { whenUnanswered } from './unanswered';

/** Everything that a page can ask of the phone: service object, action, arguments, answer. */
interface ShellServices {
  x_ui: {
    /** Answers 0 for the confirm button, else the user chose the other one. */
    showDialog(title: string, msg: string, confirm: string, cancel: string): number;
    onFinishRefresh(): void;
    setTitle(title: string): void;
    /** JSON text of one item, of an array for the right side. */
    setLeftItem(menuitem: string): void;
    setRightItem(menuitems: string): void;
    removeAllRightItem(): void;
    /** JSON text of entries {value, label}. Fails with "usercancel". */
    showActionSheet(title: string, labels: string): string;
    /** JSON text of entries {value, label, selected}. Fails with "usercancel". */
    showDatePicker(labels: string): string;
    /** Dates as "yyyy-MM-dd" or "yyyy-MM". Fails with "usercancel". */
    showCustomDatePicker(startdate: string, enddate: string, defaultdate: string): string;
    setRefreshFlag(flag: boolean): void;
    reload(): void;
    /** JSON text of options {oid, oname, oimgurl, selected}. Answers the "oid". */
    showOptionPicker(title: string, desc: string, options: string): string;
    setTitleBarVisible(show: boolean): void;
  };
  x_system: {
    getDeviceInfo(): string;
    getOSVersion(): string;
    /** 0 unknown, 1 mobile, 2 Wi-Fi. */
    getNetworkType(): number;
    getPushCID(): string;
    cleanCache(): void;
    photoPicker(maxSelect: number, width: number, height: number): string;
    addressPicker(selectcode: string): string;
    improveBrightness(): void;
    resetBrightness(): void;
    setAutoBrightness(auto: boolean): void;
    setWindowsBrightness(brightness: number): void;
    getWindowsBrightness(): number;
    isAutoBrightness(): boolean;
    registerPushListener(messageId: string, callback: string): void;
    unRegisterPushListener(messageId: string): void;
    uploadFiles(request: string): string;
    takePhotoByArea(width: number, height: number): string;
    viewImageList(addresses: string): void;
    closeApp(): void;
    openBrowser(url: string): void;
    openWindowUrl(url: string, wscale: number, hscale: number): void;
    setCache(key: string, value: string): void;
    getCache(key: string): string;
    removeCache(key: string): void;
    clearCache(): void;
    getAppVersionInfo(): string;
    checkAppVersion(): void;
    openBusLineMap(lineId: string, direction: number, unifiedId: string): void;
  };
  x_location: {
    isGPSOpen(): boolean | string;
    openGPSSetting(): void;
    startService(): void;
    stopService(): void;
    getCurrentPosition(): string;
    openGaoDeAppByCurrentPosition(longitude: string, latitude: string): void;
  };
  x_scanner: {
    scanQRCode(): string;
    /** Answers the picture as Base64 text. */
    encodeQRCode(qrCode: string, width: number): string;
  };
  x_thirdparty: {
    doPayment(payment: string, payInfo: string): void;
    getPaymentSupportList(): string;
    doOnekeyShare(title: string, content: string, picUrl: string, url: string): void;
    doAuthorizedLogin(thirdPartyName: string): string;
    doRecordEvent(eventId: string, eventInfo: string, count: number): void;
    doMapBusLineShow(line: string, direction: string | number, longitude: string, latitude: string): void;
    getNewsList(channelId: string, num: number, cutVideos: boolean): string;
    openNewsDetail(newsinfo: string): void;
    getAdInfo(adChannelId: string): string;
    adClick(adId: string): void;
    getArrayPayMessage(phone: string, externalId: string): string;
    openArrayPayAuthentication(phone: string, externalId: string): string;
    openArrayPayAccount(phone: string, externalId: string, iconUrl: string): void;
    openCardAuthentication(phone: string, externalId: string): string;
    openCardRecharge(userId: string, sessionId: string): void;
  };
  x_customerservice: {
    setUserInfo(uid: string, name: string, mobilePhone: string, headImage: string): void;
    logout(): void;
    openServiceActivity(title: string, groupId: number, source: string): void;
    openServiceActivityWithFAQ(title: string, groupId: number, faqGroupId: number, source: string): void;
    openServiceActivitySendProduct(title: string, groupId: number, source: string, product: string): void;
    getUnreadCount(): number;
  };
}

type Values<Method> = Method extends (...values: infer Given) => unknown ? Given : never;
type Answer<Method> = Method extends (...values: never[]) => infer Result ? Result : never;
type NativeMethod = (
  success: (value: unknown) => void,
  failure: (reason: unknown) => void,
  ...values: unknown[]
) => void;

/** The reason of a question that the user has left without an answer, as far as the phone tells. */
export const NO_ANSWER = 'no answer';

/** The phone did not do what it was asked. */
export class ShellFailure extends Error {
  constructor(
    /** What the phone said, such as "usercancel". */
    readonly reason: unknown,
    /** False when the shell was not ready in time and the call was never made. */
    readonly asked = true,
  ) {
    super(String(reason));
  }
}

/**
 * Asks the phone once its shell is ready. Rejects with a ShellFailure, also when the user has left the question in a way
 * that the phone does not report.
 */
export async function askShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(
  service: Service,
  action: Action,
  ...values: Values<ShellServices[Service][Action]>
): Promise<Answer<ShellServices[Service][Action]>> {
  if (!(await waitForDevice())) throw new ShellFailure('not ready', false);
  let endWatch = () => {};
  const answer = new Promise((resolve, reject) => {
    const fail = (reason: unknown) => reject(new ShellFailure(reason));
    endWatch = whenUnanswered(action, () => reject(new ShellFailure(NO_ANSWER)));
    try {
      const plugin = (window as unknown as Record<string, Record<string, NativeMethod>>)[service]!;
      plugin[action]!(resolve, fail, ...values);
    } catch (error) {
      fail(error);
    }
  });
  return answer.finally(endWatch) as Promise<Answer<ShellServices[Service][Action]>>;
}

/** Tells the phone something and does not care what becomes of it. */
export function tellShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(service: Service, action: Action, ...values: Values<ShellServices[Service][Action]>): void {
  askShell(service, action, ...values).catch(() => {});
}

/** Tells the phone what it has to know as long as the page lives, however late its shell is ready. */
export function registerWithShell<
  Service extends keyof ShellServices,
  Action extends keyof ShellServices[Service] & string,
>(service: Service, action: Action, ...values: Values<ShellServices[Service][Action]>): void {
  deviceReady.then(() => tellShell(service, action, ...values));
}

/** Notes that a plugin answered something that cannot be read. */
export const logPluginError = (plugin: string, reason: string, message: unknown): void =>
  consoleWrite(
    `PluginJsonParseError: Plugin=>${plugin},Reason=>${reason},Msg=>${harmless(message, 'RSPMSG')}`,
    true,
  );

/** Notes that the phone refused a call. A call that was never made is no news. */
export function logRefusal(plugin: string, reason: string, failure: unknown): void {
  if (failure instanceof ShellFailure && failure.asked) logPluginError(plugin, reason, failure.reason);
}

/** The JSON text that a plugin answered, read; undefined and a line in the log when it cannot be. */
export function readPluginJson<Value>(
  plugin: string,
  text: unknown,
  fits: (value: unknown) => value is Value,
): Value | undefined {
  if (text === '' || text === undefined || text === null) {
    logPluginError(plugin, 'Json String Can Not Be Null', '');
    return undefined;
  }
  try {
    const value: unknown = JSON.parse(String(text));
    if (fits(value)) return value;
  } catch {
    // Said below.
  }
  logPluginError(plugin, 'JsonParse Error', text);
  return undefined;
}

/** Reads the record that a plugin was asked for: gives its texts by their keys, undefined when there is none. */
export async function readPluginRecord(
  plugin: string,
  asked: Promise<unknown>,
): Promise<((key: string) => string) | undefined> {
  const answer = await asked.catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson(plugin, answer, isRecord);
  return record && ((key) => String(record[key] ?? ''));
}
