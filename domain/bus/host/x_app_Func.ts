import { textGlobal } from '../../../framework/runtime/globals';
import { consoleWrite } from '../../../framework/runtime/log';
import { showDialog } from '../../../framework/runtime/phone/dialogs';
import { adClick, getAdInfo } from '../../../framework/runtime/phone/outsideAds';
import { doPayment, type Payment } from '../../../framework/runtime/phone/payment';
import { photoPicker, uploadFiles } from '../../../framework/runtime/phone/photos';
import {
  askShell,
  askShellWhenReady,
  readPluginJson,
  registerWithShell,
  tellShell,
} from '../../../framework/runtime/phone/shell';
import { showShortBottom } from '../../../framework/runtime/phone/showShortBottom';
import { assignUrl } from '../../../framework/runtime/places/routers';
import { readLocal, writeLocal } from '../../../framework/runtime/store/localStore';
import { toast } from '../../../framework/runtime/toast';
import { hasFolder } from '../pageAddress';
import { locate } from './locate';
import type { Native, TitleBarItem } from './Native';
import { needsLogin } from './needsLogin';
import { photoAddresses } from './photoAddresses';
import { shellReady } from './shellReady';

/** The one item, with only the members that say something. */
const menuText = ({ str, iconsel }: TitleBarItem): string =>
  JSON.stringify([{ menuid: 1, ...(str && { menutext: str }), ...(iconsel && { menuicon: iconsel }) }]);

/** The page hears about pause and resume as it does from the older shell. */
async function ready(): Promise<void> {
  await shellReady();
  document.addEventListener('pause', () => window.callBackViewState?.(2));
  document.addEventListener('resume', () => window.callBackViewState?.(3));
}

/** Who has switched the location off hears it once a page, not on every way back to it. */
let isOffKnown = false;

/** The app's present shell. */
export const x_app_Func: Native = {
  ready,
  Toast: showShortBottom,

  Goto(address) {
    if (!address) return;
    if (needsLogin(address)) assignUrl('kqapp://pop/city-app/login.html?&_tv=false');
    else assignUrl(`kqapp://open/${hasFolder(address) ? '' : 'bus-app/'}${address}`);
  },
  Alert: (address) => assignUrl(`kqapp://pop/bus-app/${address}`),
  AlertOut: () => assignUrl('kqapp://goback'),
  Back: () => assignUrl('kqapp://goback'),
  Gohome: () => assignUrl('kqapp://home?select=1'),
  login: () => assignUrl('kqapp://pop/city-app/login.html?backtoroot=1&_tv=false'),

  Getposition: () =>
    locate().catch(() => {
      if (!isOffKnown) toast('定位服务打开失败');
      isOffKnown = true;
      return undefined;
    }),
  setCache: writeLocal,
  getCache: async (name) => readLocal(name),
  HeightLight: (value) =>
    tellShell('x_system', value === 'maxbrightness' ? 'improveBrightness' : 'resetBrightness'),
  code: (text, width = 330) =>
    askShellWhenReady('x_scanner', 'encodeQRCode', text, width).then(
      (picture) => `data:image/png;base64,${picture}`,
      () => undefined,
    ),

  showsItems: true,
  setLeftItem: (item) => registerWithShell('x_ui', 'setLeftItem', menuText(item)),
  setRightItem: (item) => registerWithShell('x_ui', 'setRightItem', menuText(item)),
  offerRefresh: () => registerWithShell('x_ui', 'setRefreshFlag', true),
  alertText: (title, message, [confirm, cancel]) => showDialog({ title, message, confirm, cancel }),

  takesPhotos: true,
  toPhoto: async () => (await photoPicker(1))[0],
  async uploadFiles(files) {
    if (!files.length) return [];
    const answer = await uploadFiles(
      textGlobal('ossBucket'),
      textGlobal('ossEndpoint'),
      textGlobal('ossPath'),
      files,
    ).catch(() => undefined);
    const arrived = readPluginJson<unknown[]>('uploadFiles', answer, Array.isArray);
    if (arrived?.length === files.length) return photoAddresses(files);
    toast('oss上传失败');
    return undefined;
  },

  doRecordEvent: (eventId, information) =>
    tellShell('x_thirdparty', 'doRecordEvent', eventId, JSON.stringify(information), 1),
  setMap: ({ id, direction, longitude, latitude }) =>
    tellShell('x_thirdparty', 'doMapBusLineShow', String(id), direction, longitude, latitude),

  isCanPayByApp: () =>
    askShellWhenReady('x_thirdparty', 'getPaymentSupportList').then(
      (channels) => String(channels).includes('WXPAY'),
      () => {
        toast('获取设备的支付方式失败');
        return false;
      },
    ),
  pay_list: (options) =>
    askShell('x_ui', 'showOptionPicker', '选择支付方式', '', JSON.stringify(options)).catch(() => undefined),
  async pay(channel, payText) {
    const outcome = await doPayment(channel.toUpperCase() as Payment, payText);
    if (outcome !== 'paid') consoleWrite('支付失败');
    return outcome;
  },

  getAdInfo,
  adClick,
};
