/*
 * Answers a page's calls for device facts, brightness, photos, a choice of city, push callbacks,
 * windows and a cache. It keeps no state of its own: brightness lies on `phone.screen`, cached
 * values in `phone.cache` and push callbacks on `page`. Calls whose result depends on the user
 * await `phone.ask`; those that merely show something start it and return at once. Compound
 * answers go back as JSON text.
 */
import { NORMAL_BRIGHTNESS } from '../PhoneScreen';
import { BrowserWindow } from '../questions/BrowserWindow';
import { CameraView } from '../questions/CameraView';
import { InfoScreen } from '../questions/InfoScreen';
import { MessageDialog } from '../questions/MessageDialog';
import { PhotoPicker } from '../questions/PhotoPicker';
import { PictureViewer } from '../questions/PictureViewer';
import { WheelPicker } from '../questions/WheelPicker';
import { regionsOf, regionWheels } from '../regions';
import { uploadFiles } from '../uploadFiles';
import type { Service } from './Service';

const CLIENT_ID = '7d1f0c3a5e9b4826';

export const systemPlugin: Service = (phone, page) => ({
  getDeviceInfo: () => JSON.stringify({ cid: CLIENT_ID, imei: '860000000000017', ver: '14' }),
  getOSVersion: () => '14',
  getNetworkType: () => (phone.city.online ? 2 : 0),
  getPushCID: () => CLIENT_ID,
  getAppVersionInfo: () => JSON.stringify({ version: '2.1.1', build: '100', type: 'release' }),
  async checkAppVersion() {
    await phone.ask(new MessageDialog('检查更新', '已是最新版本', '好'));
  },
  closeApp: () => phone.quit(),

  improveBrightness() {
    phone.screen.brightness = 255;
  },
  resetBrightness() {
    phone.screen.brightness = NORMAL_BRIGHTNESS;
  },
  setWindowsBrightness(brightness: number) {
    phone.screen.brightness = brightness;
  },
  getWindowsBrightness: () => phone.screen.brightness,
  setAutoBrightness(auto: boolean) {
    phone.screen.autoBrightness = auto;
  },
  isAutoBrightness: () => phone.screen.autoBrightness,

  async doChoosePhoto(maxSelect: number) {
    // Without photos the promise rejects with a plain string, not an Error, before a picker is
    // made.
    if (!phone.scene.photos.length) throw 'no access to photos';
    return JSON.stringify(await phone.ask(new PhotoPicker(phone.scene.photos, maxSelect)));
  },
  async takePhotoByArea(width: number, height: number) {
    // The answer is a list of one, the scene's first photo. What `ask` resolves to is not used,
    // and the width and height go only to the view.
    const photo = phone.scene.photos[0]!;
    await phone.ask(new CameraView(photo, width, height));
    return JSON.stringify([photo]);
  },
  // The request is parsed before `uploadFiles` starts, so text that is not JSON throws at the call
  // itself instead of rejecting a promise.
  uploadFiles: (req: string) => uploadFiles(JSON.parse(req), phone.scene),
  viewImageList(req: string) {
    phone.ask(new PictureViewer(JSON.parse(req)));
  },

  async doChooseCity(selectcode?: string) {
    const codes = regionsOf(selectcode).map(({ code }) => code);
    // Only the third wheel's code is kept, because `regionsOf` finds the names of all three levels
    // from it.
    const [, , acode] = await phone.ask(new WheelPicker('选择地区', regionWheels, codes));
    const [pname, cname, aname] = regionsOf(acode).map(({ name }) => name);
    return JSON.stringify({ pname, cname, aname, acode });
  },

  // `void` drops what `set` gives back, so the page gets undefined.
  registerPushListener: (messageId: string, callback: string) =>
    void page.pushCallbacks.set(messageId, callback),
  unRegisterPushListener: (messageId: string) => void page.pushCallbacks.delete(messageId),

  openBrowser(url: string) {
    phone.ask(new BrowserWindow(url));
  },
  openWindowUrl(url: string, wscale: number, hscale: number) {
    phone.ask(new BrowserWindow(url, { width: wscale, height: hscale }));
  },
  openBusLineMap(lineId: string, direction: number, unifiedId: string) {
    phone.ask(
      new InfoScreen({ title: '线路地图', facts: { 线路: lineId, 方向: direction, 车站: unifiedId } }),
    );
  },

  cleanCache() {},
  setCache: (key: string, value: string) => void phone.cache.set(key, value),
  // A value stored by the scene wins for every key, even an empty one, since `??` passes over only
  // null and undefined. What `setCache` writes shows only while the scene has none, and an unknown
  // key gives an empty string.
  getCache: (key: string) => phone.scene.stored ?? phone.cache.get(key) ?? '',
  removeCache: (key: string) => void phone.cache.delete(key),
  clearCache: () => phone.cache.clear(),
});
