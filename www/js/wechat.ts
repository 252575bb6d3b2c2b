import { showWebToast } from '../../domain/bus/host/showWebToast';
import { payFields, type WeChat, wechat } from '../../domain/bus/host/wechatInterface';
import type { ShellServices } from '../../framework/runtime/phone/ShellServices';
import { loadSessionAndUser } from '../../framework/runtime/store/session';

// In WeChat's browser no shell answers. This script takes the place of its bridge: what a page asks of the phone, WeChat
// does, as far as it can.

type Services = {
  [Service in keyof ShellServices]?: {
    [Action in keyof ShellServices[Service]]?: ShellServices[Service][Action] extends (
      ...values: infer Values
    ) => infer Answer
      ? (success: (answer: Answer) => void, failure: (reason: string) => void, ...values: Values) => void
      : never;
  };
};

const ends = (failure: (reason: string) => void) => ({
  fail: () => failure('wechat'),
  cancel: () => failure('usercancel'),
});

const services = (wx: WeChat): Services => ({
  x_thirdparty: {
    doPayment: (success, failure, _channel, payText) =>
      wx.chooseWXPay({ ...payFields(payText), success, ...ends(failure) }),
    // The user shares by WeChat's own menu, to friends or to everybody.
    doOnekeyShare(success, _failure, title, desc, imgUrl, link) {
      const shared = { title, desc, imgUrl, link, success };
      wx.onMenuShareAppMessage(shared);
      wx.onMenuShareTimeline(shared);
    },
  },
  x_scanner: {
    scanQRCode: (success, failure) =>
      wx.scanQRCode({
        needResult: 1,
        scanType: ['qrCode', 'barCode'],
        success: ({ resultStr }) => success(resultStr),
        ...ends(failure),
      }),
  },
  x_location: {
    isGPSOpen: (success) => success(true),
    startService: (success) => success(),
    getCurrentPosition: (success, failure) =>
      wx.getLocation({
        type: 'wgs84',
        success: (position) => success(JSON.stringify(position)),
        ...ends(failure),
      }),
    openGaoDeAppByCurrentPosition: (_success, _failure, longitude, latitude) =>
      wx.openLocation({ longitude: Number(longitude), latitude: Number(latitude) }),
  },
  x_system: {
    photoPicker: (success, failure, count) =>
      wx.chooseImage({
        count,
        sizeType: ['original', 'compressed'],
        sourceType: ['album', 'camera'],
        success: ({ localIds }) => success(JSON.stringify(localIds)),
        ...ends(failure),
      }),
  },
});

loadSessionAndUser();
wechat().then((wx) => {
  if (!wx) return;
  const x_toast = { showShortBottom: (text: string, shown: () => void) => showWebToast(text).then(shown) };
  Object.assign(window, services(wx), { x_toast });
  document.dispatchEvent(new Event('deviceready'));
});
