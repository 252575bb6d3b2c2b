import { thirdLogin } from '../../contract/account';
import { submitOnce } from '../../framework/page/submitOnce';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { wechatProfile } from '../../framework/runtime/phone/wechatProfile';
import { saveUserBean, userBean } from '../../framework/runtime/store/session';
import { post } from '../../framework/server/post';
import { isYes } from '../../framework/server/sent';
import { acceptUser } from './acceptUser';
import { completeLogin } from './completeLogin';
import { loginParameters } from './loginParameters';

/** The outside account's kind in the calls, and its name in the usage events. */
export const WECHAT = 1;
export const recordWechatEvent = (eventId: string) => fire(new RecordEvent(eventId, { info: 'Wechat' }));

/** Logs in whoever the phone's WeChat belongs to. `bindPhone` goes on with somebody whom the city does not know. */
export const wechatLogin = (bindPhone: () => void): Promise<void> =>
  submitOnce(async () => {
    const profile = await wechatProfile();
    if (!profile) return;
    recordWechatEvent('user_auth_login_enter');
    const parameters = {
      ...loginParameters(),
      THIRD_TYPE: WECHAT,
      UNION_ID: profile.unionid,
      OPEN_ID: profile.openid,
      NICK_NAME: profile.nickname,
      SEX: profile.sex,
      ICON: profile.headimgurl,
      COUNTRY: profile.country,
      PROVINCE: profile.province,
      CITY: profile.city,
    } as const;
    const body = await post(thirdLogin, parameters, { withoutSession: true });
    if (!body || !acceptUser(thirdLogin, body)) return;
    if (isYes(body.IS_LOGIN)) return completeLogin();
    userBean.IS_LOGIN = '0';
    saveUserBean();
    bindPhone();
  });
