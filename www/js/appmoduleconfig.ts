import { deployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

defineGlobals({
  NEED_RECOMMEND: false,
  NEED_SERVICE: false,
  NEED_POINT_TASK: false,
  SERVICE_TEL: deployment.serviceTel,
  NEED_DISCOUNT_LOGO: true,
  NEED_RECORD_POINT: false,
  NEED_THIRD_ADS: false,
});
