import { deployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

const ios = /iphone|ipad|ipod/i.test(navigator.userAgent);

defineGlobals({
  citycode: deployment.citycode,
  error_txt: deployment.error_txt,
  log_status: deployment.log_status,
  ossBucket: deployment.ossBucket,
  ossEndpoint: deployment.ossEndpoint,
  ossPath: deployment.ossPath,
  appid: deployment.appid,
  browser: { ios, mobile: ios || /android|mobile/i.test(navigator.userAgent) },
  alert_header1: deployment.alert_header1,
  alert_header2: deployment.alert_header2,
  mapKey: deployment.mapKey,
  citiesWithFareNotes: deployment.citiesWithFareNotes,
  citiesWithLastBus: deployment.citiesWithLastBus,
  citiesWithoutFares: deployment.citiesWithoutFares,
});
