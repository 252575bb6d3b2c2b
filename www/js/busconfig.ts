import { busDeployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

const ios = /iphone|ipad|ipod/i.test(navigator.userAgent);

defineGlobals({
  citycode: busDeployment.citycode,
  error_txt: busDeployment.error_txt,
  log_status: busDeployment.log_status,
  ossBucket: busDeployment.ossBucket,
  ossEndpoint: busDeployment.ossEndpoint,
  ossPath: busDeployment.ossPath,
  appid: busDeployment.appid,
  browser: { ios, mobile: ios || /android|mobile/i.test(navigator.userAgent) },
  alert_header1: busDeployment.alert_header1,
  alert_header2: busDeployment.alert_header2,
  mapKey: busDeployment.mapKey,
  citiesWithFareNotes: busDeployment.citiesWithFareNotes,
  citiesWithLastBus: busDeployment.citiesWithLastBus,
  citiesWithoutFares: busDeployment.citiesWithoutFares,
});
