import { deployment, features } from '../deployment/current';
import { defineGlobals } from './defineGlobals';

defineGlobals({
  versions: deployment.versions,
  api: deployment.api,
  token: deployment.token,
  isProd: deployment.isProd,
  usesign: true,
  pageStatistics: true,
  source: deployment.source,
  cityname: deployment.cityname,
  cityappname: deployment.cityappname,
  staticWebHost: deployment.staticWebHost,
  logdebug: deployment.logdebug,
  toastpagenotifylog: false,
  NEED_RECORD_POINT: features.NEED_RECORD_POINT,
  test: true,
  platform: true,
  busPath: 'bus-app',
  ...(deployment.utcOffset !== undefined && { utcOffset: deployment.utcOffset }),
  ...(deployment.apiDelayTime ? { API_DELAY_TIME: deployment.apiDelayTime } : {}),
});
