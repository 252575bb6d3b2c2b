import { startPage } from '../../framework/page/startPage';
import { appVersion } from '../../framework/runtime/phone/appVersion';
import { AboutUsView } from './AboutUsView';

const view = new AboutUsView();
startPage({
  view,
  driver: {
    async onPageStart() {
      view.version = await appVersion(
        (part) => `version${part('version')} (build${part('build')}) ${part('type')}`,
        'version1.0.0 (build001) α',
      );
    },
  },
});
