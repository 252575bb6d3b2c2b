import { isAndroidAgent } from '../../framework/runtime/phone/isAndroidAgent';

/** A phone maker wants draws to say this. Empty on other phones. */
export const makerNotice = isAndroidAgent() ? '' : '＊本活动与产品与苹果公司无关';
