import { askShell, readPluginRecord } from './shell';

/** Who the user is at WeChat. */
export interface WechatProfile {
  unionid: string;
  openid: string;
  nickname: string;
  sex: number;
  headimgurl: string;
  country: string;
  province: string;
  city: string;
}

/** Lets the user log in with WeChat; undefined when they refuse. */
export async function wechatProfile(): Promise<WechatProfile | undefined> {
  const text = await readPluginRecord('WXLogin', askShell('x_thirdparty', 'doAuthorizedLogin', 'Wechat'));
  return (
    text && {
      unionid: text('unionid'),
      openid: text('openid'),
      nickname: text('nickname'),
      sex: Math.trunc(Number(text('sex') || 1)) || 0,
      headimgurl: text('headimgurl'),
      country: text('country'),
      province: text('province'),
      city: text('city'),
    }
  );
}
