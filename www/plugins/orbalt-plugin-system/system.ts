import { definePlugin } from '../definePlugin';

definePlugin(
  'orbalt-plugin-system',
  'SystemPlugin',
  {
    getDeviceInfo: [],
    getOSVersion: [],
    getNetworkType: [],
    getPushCID: [],
    cleanCache: [],
    improveBrightness: [],
    resetBrightness: [],
    setAutoBrightness: ['auto'],
    setWindowsBrightness: ['brightness'],
    getWindowsBrightness: [],
    isAutoBrightness: [],
    registerPushListener: ['messageId', 'callback'],
    unRegisterPushListener: ['messageId'],
    uploadFiles: ['req'],
    takePhotoByArea: ['width', 'height'],
    viewImageList: ['req'],
    closeApp: [],
    openBrowser: ['url'],
    openWindowUrl: ['url', 'wscale', 'hscale'],
    setCache: ['key', 'value'],
    getCache: ['key'],
    removeCache: ['key'],
    clearCache: [],
    getAppVersionInfo: [],
    checkAppVersion: [],
    openBusLineMap: ['lineId', 'direction', 'unifiedId'],
  },
  (call) => ({
    photoPicker(success, failure, maxSelect: number, width?: number, height?: number) {
      const size = width && height ? [width, height] : [0, 0];
      call(success, failure, 'doChoosePhoto', [maxSelect, ...size]);
    },
    addressPicker: (success, failure, selectcode: string) =>
      call(success, failure, 'doChooseCity', [selectcode]),
  }),
);
