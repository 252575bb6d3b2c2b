import { appPlaces } from '../../domain/places/appPlaces';
// Completes the task of a page that closed before the city answered.
import '../../domain/points/checkPointTask';
import { startPage } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { appVersion } from '../../framework/runtime/phone/appVersion';
import { assignUrl } from '../../framework/runtime/places/routers';
import { withValues } from '../../framework/runtime/withValues';
import { checkAppVersion } from './checkAppVersion';
import { cleanCache } from './cleanCache';
import { logout } from './logout';
import { SettingsView } from './SettingsView';

declare global {
  interface Window {
    /** The phone can call these two as well. */
    cleanCache?: () => void;
    logout?: () => void;
  }
}

const actions = {
  // The shell shows them as it sees fit.
  open: (page: string) => assignUrl(`kqapp://open/city-app/${page}.html`),
  checkAppVersion,
  cleanCache: () => submitOnce(cleanCache),
  logout: () => submitOnce(logout),
};
window.cleanCache = actions.cleanCache;
window.logout = actions.logout;

const view = withValues(new SettingsView(), { actions });
startPage({
  view,
  places: appPlaces,
  driver: {
    async onPageStart() {
      view.version = await appVersion((part) => `V${part('version')}`, 'V3.5.4');
    },
    // Somebody else may have logged in, or have a password by now.
    onPageResume: () => view.requestUpdate(),
  },
});
