import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-thirdparty', 'ThirdPartyPlugin', {
  doPayment: ['payment', 'payInfo'],
  getPaymentSupportList: [],
  doOnekeyShare: ['title', 'content', 'picUrl', 'url'],
  doAuthorizedLogin: ['thirdPartyName'],
  doRecordEvent: ['eventId', 'eventInfo', 'count'],
  doMapBusLineShow: ['linename', 'direction', 'longitude', 'latitude'],
  getNewsList: ['channelId', 'num', 'cutVideos'],
  openNewsDetail: ['newsinfo'],
  getAdInfo: ['adChannelId'],
  adClick: ['adId'],
  getArrayPayMessage: ['phone', 'externalId'],
  openArrayPayAuthentication: ['phone', 'externalId'],
  openArrayPayAccount: ['phone', 'externalId', 'iconUrl'],
  openCardAuthentication: ['phone', 'externalId'],
  openCardRecharge: ['userId', 'sessionId'],
});
