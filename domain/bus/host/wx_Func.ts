import { pageParameters } from '../pageAddress';
import { hostLacks } from './hostLacks';
import type { Native } from './Native';
import { pc_func } from './pc_func';
import { payFields, wechat } from './wechatInterface';
import { finishWechatLogin, leaveForWechatLogin, leaveOutLogin } from './wechatLogin';

/** WeChat's browser: a browser with a position, photos, payment and a login of its own. */
export const wx_Func: Native = {
  ...pc_func,

  async ready() {
    const { code, state } = pageParameters();
    const login = code && finishWechatLogin(code, state);
    leaveOutLogin();
    pc_func.ready();
    wechat();
    await login;
  },
  login: leaveForWechatLogin,

  async Getposition() {
    const wx = await wechat();
    return new Promise((resolve) => {
      const none = () => resolve(undefined);
      if (!wx) return none();
      wx.getLocation({
        type: 'wgs84',
        success: ({ longitude, latitude }) =>
          resolve({ longitude: String(longitude), latitude: String(latitude) }),
        fail: none,
        cancel: none,
      });
    });
  },

  async toPhoto() {
    const wx = await wechat();
    if (!wx) return hostLacks();
    return new Promise((resolve) => {
      const none = () => resolve(undefined);
      wx.chooseImage({
        count: 1,
        sizeType: ['original', 'compressed'],
        sourceType: ['album', 'camera'],
        success: ({ localIds }) => resolve(localIds[0]),
        fail: none,
        cancel: none,
      });
    });
  },

  async pay(_channel, payText) {
    (await wechat())?.chooseWXPay({ ...payFields(payText), success() {} });
    return 'unknown';
  },
};
