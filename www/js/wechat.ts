import { wechatPageConfig } from '../../contract/bus';
import { busDeployment } from '../../deployment/current';
import { reportViewState } from '../../domain/bus/host/browserHistory';
import { showWebToast } from '../../domain/bus/host/showWebToast';
import { payFields, type WeChat, wechat } from '../../domain/bus/host/wechatInterface';
import type { ShellServices } from '../../framework/runtime/phone/ShellServices';
import { loadSessionAndUser } from '../../framework/runtime/store/session';
import { post, unheard } from '../../framework/server/post';
import { whole } from '../../framework/server/sent';
import { setServerManners } from '../../framework/server/serverManners';

// In WeChat's browser no shell answers. This script takes the place of its bridge: what a page asks of the phone, WeChat
// does, as far as it can.

type Failure = (reason: string) => void;

type Services = {
  [Service in keyof ShellServices]?: {
    [Action in keyof ShellServices[Service]]?: ShellServices[Service][Action] extends (
      ...values: infer Values
    ) => infer Answer
      ? (success: (answer: Answer) => void, failure: Failure, ...values: Values) => void
      : never;
  };
};

loadSessionAndUser();
setServerManners({ timeoutMs: 10_000, namesNoSession: true });

/** Undefined where WeChat refuses its interface to the page. */
const ready = wechat((URL) =>
  // Nobody has asked for it.
  post(wechatPageConfig, { APPID: busDeployment.appid, URL }, unheard),
);

async function withWechat(failure: Failure, act: (wx: WeChat) => void): Promise<void> {
  const wx = await ready;
  if (wx) act(wx);
  else failure('wechat');
}

const ends = (failure: Failure) => ({
  fail: () => failure('wechat'),
  cancel: () => failure('usercancel'),
});

const services: Services = {
  x_thirdparty: {
    getPaymentSupportList: (success) => ready.then((wx) => success(JSON.stringify(wx ? ['WXJSPAY'] : []))),
    doPayment: (success, failure, _channel, payText) =>
      withWechat(failure, (wx) => {
        const fields = payFields(payText);
        wx.chooseWXPay({ ...fields, timestamp: whole(fields.timestamp), success, ...ends(failure) });
      }),
    // The user shares by WeChat's own menu, to friends or to everybody.
    doOnekeyShare: (success, failure, title, desc, imgUrl, link) =>
      withWechat(failure, (wx) => {
        const shared = { title, desc, imgUrl, link, success };
        wx.onMenuShareAppMessage(shared);
        wx.onMenuShareTimeline(shared);
      }),
  },
  x_scanner: {
    scanQRCode: (success, failure) =>
      withWechat(failure, (wx) =>
        wx.scanQRCode({
          needResult: 1,
          scanType: ['qrCode', 'barCode'],
          success: ({ resultStr }) => success(resultStr),
          ...ends(failure),
        }),
      ),
  },
  x_location: {
    isGPSOpen: (success) => success(true),
    startService: (success) => success(),
    getCurrentPosition: (success, failure) =>
      withWechat(failure, (wx) =>
        wx.getLocation({
          type: 'wgs84',
          success: (position) => success(JSON.stringify(position)),
          ...ends(failure),
        }),
      ),
    openGaoDeAppByCurrentPosition: (_success, failure, longitude, latitude) =>
      withWechat(failure, (wx) =>
        wx.openLocation({ longitude: Number(longitude), latitude: Number(latitude) }),
      ),
  },
  x_system: {
    photoPicker: (success, failure, count) =>
      withWechat(failure, (wx) =>
        wx.chooseImage({
          count,
          sizeType: ['original', 'compressed'],
          sourceType: ['album', 'camera'],
          success: ({ localIds }) => success(JSON.stringify(localIds)),
          ...ends(failure),
        }),
      ),
  },
};

const x_toast = { showShortBottom: (text: string, shown: () => void) => showWebToast(text).then(shown) };
Object.assign(window, services, { x_toast });
document.dispatchEvent(new Event('deviceready'));

window.callBackViewState = (state) => document.dispatchEvent(new Event(state === 2 ? 'pause' : 'resume'));
reportViewState();
