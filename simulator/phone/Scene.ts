import { type MyPosition, positions } from './positions';

/** How things stand with the phone. A tester or a story changes it at any time. */
export interface Scene {
  /** When the shell becomes ready: after this many milliseconds, or never. */
  readyAfter: number | 'never';
  /** The shell hears what pages ask, and never answers. */
  silent: boolean;
  /** How many milliseconds pages give the city for an answer; undefined leaves it to them. */
  answersWithin?: number;
  /** What the store and the cache give back for every key, in place of what pages have put there. */
  stored?: string;
  /** What the browser says it is. The iPhone is an old one, whose pages keep their styles among the content. */
  agent: 'android' | 'iphone' | 'wechat';
  gps: boolean;
  position: MyPosition;
  /** Pay services that are installed. */
  payments: string[];
  /**
   * What the user does with a payment; undefined leaves it to whoever taps. "unanswered": they pay, and the page never
   * hears of it. "unseen": nor does it hear that anything lay over it.
   */
  payment?: 'paid' | 'refused' | 'unanswered' | 'unseen';
  /** Pages that show again hear so before they get what the page above hands back. */
  resumesFirst: boolean;
  /** Covered pages take themselves for visible. */
  coveredIsVisible: boolean;
  /** What the scanner reads at once; undefined leaves it to whoever types. */
  scan?: string;
  /** Pictures in the gallery; the camera takes the first. Without any, the phone refuses access to them. */
  photos: string[];
  /** Photos that cannot be uploaded, counted from the last. */
  failingUploads: number;
  wechat: WechatProfile;
}

export interface WechatProfile {
  openid: string;
  unionid: string;
  nickname: string;
  sex: number;
  language: string;
  city: string;
  province: string;
  country: string;
  headimgurl: string;
}

export const firstScene = (): Scene => ({
  readyAfter: 0,
  silent: false,
  agent: 'android',
  gps: true,
  position: positions[0]!,
  payments: ['WXPAY', 'ALIPAY'],
  resumesFirst: false,
  coveredIsVisible: false,
  photos: ['bus', 'river', 'portrait', 'card', 'parcel', 'lunch'].map((name) => `/phone/photos/${name}.jpg`),
  failingUploads: 0,
  wechat: {
    openid: 'o6_bmjrPTlm6_2sgVt7hMZOPfL2M',
    unionid: 'oMgHVjngRipVsoxg6B1hK9M2Zt1s',
    nickname: '山间的风',
    sex: 1,
    language: 'zh_CN',
    city: '泓岭',
    province: '青澜',
    country: '中国',
    headimgurl: '/phone/photos/portrait.jpg',
  },
});

const phones = {
  android: 'Linux; Android 14; Phone',
  iphone: 'iPhone; CPU iPhone OS 15_4 like Mac OS X',
};

/** What a browser says it is. */
export function userAgent(agent: Scene['agent']): string {
  const phone = agent === 'iphone' ? phones.iphone : phones.android;
  const host = agent === 'wechat' ? ' MicroMessenger/8.0' : '';
  return `Mozilla/5.0 (${phone}) AppleWebKit/537.36 (KHTML, like Gecko) Mobile Safari/537.36${host}`;
}
