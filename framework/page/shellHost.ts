import { isDevMode } from '../runtime/development';
import { deviceReady, listenDeviceReady } from '../runtime/phone/deviceReady';
import { isInBrowser } from '../runtime/phone/isInBrowser';
import { isInWechat } from '../runtime/phone/isInWechat';
import { tellShell } from '../runtime/phone/shell';
import { showShortBottom } from '../runtime/phone/showShortBottom';
import { leaveTitleBar } from '../runtime/phone/titleBar';
import { assignUrl, goBack, openPage, popPage } from '../runtime/places/routers';
import { webAddress } from '../runtime/places/webAddress';
import { userBean } from '../runtime/store/session';
import type { PageHost } from './PageHost';
import { injectScript } from './pageDocument';
import { pausePage, resumePage } from './pageLife';
import { readTarget } from './readTarget';

/** An outside target learns when it was opened and by whom it was recommended. */
function openOutside(target: string): void {
  if (/baidu/i.test(target)) return;
  if (webAddress(target)) leaveTitleBar();
  const code = userBean.REFERAL_CODE && `&code=${userBean.REFERAL_CODE}`;
  const address = encodeURI(`${target}${target.includes('?') ? '&' : '?'}t=${Date.now()}${code}`);
  // What was encoded already would lead nowhere when it is encoded again.
  assignUrl(address.replace(/%25(?=[\da-f]{2})/gi, '%'));
}

function open(target: string): void {
  const { outside, page } = readTarget(target);
  if (outside) openOutside(outside);
  else if (page) openPage(page);
}

/** The app's shell. */
export const shellHost: PageHost = {
  async prepare() {
    // The driver may name icons of the title bar; a missing script must not hold it up.
    if (!isDevMode) await new Promise<void>((done) => injectScript('js/routermenu.js', done));
  },
  connect() {
    listenDeviceReady();
    injectScript(isInWechat && isInBrowser() ? 'js/wechat.js' : 'bridge.js');
    deviceReady.then(() => {
      document.addEventListener('pause', pausePage);
      document.addEventListener('resume', resumePage);
    });
  },
  Toast: showShortBottom,
  open,
  Back: goBack,
  login(toRoot) {
    if (isDevMode) alert('请登录');
    else popPage(`city-app/login.html${toRoot ? '?backtoroot=1' : ''}`);
  },
  doRecordEvent: (eventId, information) =>
    tellShell('x_thirdparty', 'doRecordEvent', eventId, JSON.stringify(information), 1),
};
