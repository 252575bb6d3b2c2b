import { isRecord } from '../isRecord';
import { askShell, readPluginJson } from '../shell';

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
  const answer = await askShell('x_thirdparty', 'doAuthorizedLogin', 'Wechat').catch(() => undefined);
  if (answer === undefined) return undefined;
  const record = readPluginJson<Record<string, unknown>>('WXLogin', answer, isRecord);
  if (!record) return undefined;
  const text = (key: string) => String(record[key] ?? '');
  return {
    unionid: text('unionid'),
    openid: text('openid'),
    nickname: text('nickname'),
    sex: Math.trunc(Number(record.sex ?? 1)) || 0,
    headimgurl: text('headimgurl'),
    country: text('country'),
    province: text('province'),
    city: text('city'),
  };
}
