/*
 * Stands in for payment, sharing, WeChat login, news, advertisements and identity checks, with
 * answers that are fixed or come from the scene. What needs the user's consent goes through a
 * `ConsentSheet` given to `ask`, and the code after it runs only if that promise resolves. Plain
 * information screens are opened without waiting for them to close.
 */
import { type NewsItem, newsList } from '../news';
import { readPayInfo } from '../payInfo';
import { type Consent, ConsentSheet } from '../questions/ConsentSheet';
import { InfoScreen } from '../questions/InfoScreen';
import type { Service } from './Service';

const WECHAT = { app: '微信', colour: '#07c160' };
/**
 * The keys are the names a page passes to `doPayment` and the scene lists in `payments`; a payment
 * needs its name in both.
 */
const payServices: Record<string, { app: string; colour: string }> = {
  WXPAY: { app: '微信支付', colour: '#07c160' },
  ALIPAY: { app: '支付宝', colour: '#1677ff' },
};

/** Whom the identity checks find on the phone's owner. */
const OWNER = {
  user_name: '林晓岚',
  user_idcard: '980102199003071234',
  idcard_image: '/phone/photos/card.jpg',
};

/**
 * Both authentication methods show this same content, each time in a new sheet.
 */
const identityCheck: Consent = {
  app: '实名认证',
  colour: '#28acff',
  text: `${OWNER.user_name}\n${OWNER.user_idcard}`,
  picture: OWNER.idcard_image,
  accept: ['确认本人信息'],
  refuse: '取消',
};

/**
 * `ask` is taken off the phone and called on its own, so it has to work without `this`.
 */
export const thirdPartyPlugin: Service = ({ scene, ask }) => ({
  getPaymentSupportList: () => JSON.stringify(scene.payments),

  // `scene.payment` steers the outcome: unset leaves the sheet to the user, "refused" cancels it,
  // "unseen" shows none, and any other value accepts it.
  async doPayment(payment: string, payInfo: string) {
    const service = payServices[payment];
    if (!service || !scene.payments.includes(payment)) throw `${payment} is not installed`;
    const order = readPayInfo(payment, payInfo);
    // This is a function so that the city hears of the payment only when it is called, which is
    // after the sheet unless the payment is "unseen".
    const tellCity = () => fetch('/desk/paid', { method: 'POST', body: payInfo });
    const never = new Promise(() => {});
    // The city is told, then the page waits on a promise that nothing settles. Only a failed
    // request would still reject.
    if (scene.payment === 'unseen') return tellCity().then(() => never);
    const sheet = new ConsentSheet({ ...service, ...order, accept: ['确认支付'], refuse: '取消支付' });
    // The sheet gets its answer before `ask` receives it, so the user need not tap. "unanswered"
    // takes the accepting branch too.
    if (scene.payment === 'refused') sheet.cancel();
    else if (scene.payment) sheet.accept();
    await ask(sheet);
    await tellCity();
    // By now the city knows of the payment, but the page is left waiting for good.
    if (scene.payment === 'unanswered') await never;
  },

  async doOnekeyShare(title: string, content: string, picUrl: string, url: string) {
    const text = `${title}\n${content}\n${url}`;
    // The choice between the two ways to share is not passed on: the page gets no value for
    // either.
    await ask(
      new ConsentSheet({
        app: '分享到',
        colour: WECHAT.colour,
        text,
        picture: picUrl,
        accept: ['微信好友', '朋友圈'],
        refuse: '取消',
      }),
    );
  },

  async doAuthorizedLogin(thirdPartyName: string) {
    if (thirdPartyName !== 'Wechat') throw `${thirdPartyName} is not installed`;
    const { nickname, headimgurl } = scene.wechat;
    await ask(
      new ConsentSheet({
        ...WECHAT,
        text: `申请使用您的昵称和头像\n${nickname}`,
        picture: headimgurl,
        accept: ['允许'],
        refuse: '拒绝',
      }),
    );
    // The page gets the whole WeChat record, not just the nickname and picture shown on the sheet.
    return JSON.stringify(scene.wechat);
  },

  doRecordEvent() {},

  getNewsList: (channelId: string, num: number, cutVideos: boolean) =>
    JSON.stringify(newsList(channelId, num, cutVideos)),
  openNewsDetail(newsinfo: string) {
    const { title, summary, source, updateTime, thumbnails } = JSON.parse(newsinfo) as NewsItem;
    const text = `${source}  ${updateTime}\n\n${summary}`;
    // News without thumbnails leaves `picture` undefined instead of failing.
    ask(new InfoScreen({ title: '行闻', heading: title, text, picture: thumbnails[0]?.url }));
  },

  getAdInfo: (adChannelId: string) =>
    JSON.stringify({
      adContent: '环湖骑行季',
      adDesc: '周末一起去松湖',
      adId: `ad-${adChannelId}`,
      adPic: '/phone/photos/river.jpg',
      adTitle: '环湖骑行季',
    }),
  adClick() {},

  doMapBusLineShow(linename: string, direction: string, longitude: string, latitude: string) {
    const facts = { 线路: linename, 方向: direction, 经度: longitude, 纬度: latitude };
    ask(new InfoScreen({ title: '线路地图', facts }));
  },
  openCardRecharge(userId: string) {
    ask(new InfoScreen({ title: '公交卡充值', facts: { 用户: userId } }));
  },

  getArrayPayMessage: () =>
    JSON.stringify({
      status: 1,
      user_name: OWNER.user_name,
      id_card: OWNER.user_idcard,
      valid_amount: '500.00',
      credit_amount: '500.00',
      debt_amount: '0.00',
      customers_status: '01',
    }),
  // Here `phone` is the number that the page passes, not the simulated phone.
  openArrayPayAccount(phone: string) {
    ask(new InfoScreen({ title: '信用支付', facts: { 手机号: phone, 可用额度: '500.00 元' } }));
  },
  async openArrayPayAuthentication() {
    await ask(new ConsentSheet(identityCheck));
    return JSON.stringify({ ...OWNER, bank_cardNo: '6222020000000000017', valid_amount: '500.00' });
  },
  async openCardAuthentication() {
    await ask(new ConsentSheet(identityCheck));
    return JSON.stringify(OWNER);
  },
});
