import { loadLibrary } from '../../../framework/runtime/loadLibrary';
import { openAddress, reportViewState } from './browserHistory';
import { hostLacks } from './hostLacks';
import type { Native } from './Native';
import { PullToRefresh } from './PullToRefresh';
import { showWebToast } from './showWebToast';

const goBack = () => history.back();

/** A desktop browser: no phone, no session. */
export const pc_func: Native = {
  ready: async () => reportViewState(),
  Toast: showWebToast,

  Goto: openAddress,
  Alert: openAddress,
  AlertOut: goBack,
  Back: goBack,
  Gohome: () => openAddress('wx_index.html'),
  login: hostLacks,

  Getposition: async () => undefined,
  setCache() {},
  getCache: async () => '',
  HeightLight() {},
  async code(text) {
    const qrcode = await loadLibrary('qrcode');
    const picture = qrcode(0, 'M');
    // Readers of codes from the web expect the text in Base64.
    picture.addData(btoa(String.fromCharCode(...new TextEncoder().encode(text))));
    picture.make();
    return picture.createDataURL(6);
  },

  showsItems: false,
  setLeftItem() {},
  setRightItem() {},
  offerRefresh: () => document.body.append(new PullToRefresh()),
  alertText: async (_title, msg) => confirm(msg),

  takesPhotos: false,
  toPhoto: async () => hostLacks(),
  uploadFiles: async (files) => (files.length ? hostLacks() : []),

  doRecordEvent() {},
  setMap() {},

  isCanPayByApp: async () => false,
  pay_list: async () => hostLacks(),
  async pay() {
    hostLacks();
    return 'not paid';
  },

  getAdInfo: async () => undefined,
  adClick() {},
};
