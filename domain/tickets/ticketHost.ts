import type { PageHost } from '../../framework/page/PageHost';
import { shellHost } from '../../framework/page/shellHost';
import { isDevMode } from '../../framework/runtime/development';
import { popPage } from '../../framework/runtime/places/routers';

/** The app's shell, as the pages with tickets use it: their login page says itself how it is shown. */
export const ticketHost: PageHost = {
  ...shellHost,
  login(toRoot) {
    if (isDevMode) shellHost.login(toRoot);
    else popPage('city-app/login.html?_tv=false&_bbv=false&backtoroot=1&_rv=false&_abs=true&_im=true');
  },
};
