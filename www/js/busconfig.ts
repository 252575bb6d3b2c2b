import { busDeployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

const ios = /iphone|ipad|ipod/i.test(navigator.userAgent);

defineGlobals({
  ...busDeployment,
  browser: { ios, mobile: ios || /android|mobile/i.test(navigator.userAgent) },
});
