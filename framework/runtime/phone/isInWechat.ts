/** WeChat's browser shows the page. */
export const isInWechat = /MicroMessenger/i.test(navigator.userAgent);
