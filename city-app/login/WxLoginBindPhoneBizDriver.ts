import { thirdBindCode, thirdBindPhone } from '../../contract/account';
import { toastCodeSent } from '../../domain/account/requestSmsCode';
import type { SmsFormActions, SmsFormEntries } from '../../domain/account/SmsForm';
import { appSession, loadUserBean, parseUserBean, userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { text, whole } from '../../framework/server/sent';
import { completeLogin } from './completeLogin';
import type { LoginNavigation } from './LoginNavigation';
import { loginParameters } from './loginParameters';
import type { WxLoginBindPhoneView } from './WxLoginBindPhoneView';
import { recordWechatEvent, WECHAT } from './wechatLogin';

/** Gives somebody who came through WeChat a phone number in the city, and with it an account. */
export class WxLoginBindPhoneBizDriver implements SmsFormActions {
  readonly title = '绑定手机号';

  constructor(
    readonly view: WxLoginBindPhoneView,
    private readonly navigation: LoginNavigation,
  ) {
    view.actions = this;
  }

  start(): void {
    recordWechatEvent('user_auth_login_success_bind_phone_enter');
    // A page that was loaded anew has not read it yet.
    loadUserBean();
    this.view.show(userBean.ICON, userBean.NICK_NAME);
  }

  async requestCode(phone: string): Promise<boolean> {
    const isSent = await this.sendCode(phone);
    if (isSent) toastCodeSent();
    else this.checkSession();
    return isSent;
  }

  private async sendCode(phone: string): Promise<boolean> {
    const parameters = { PHONE: phone, THIRD_TYPE: WECHAT } as const;
    const body = await post(thirdBindCode, { ...parameters, MANDATORY: 0 });
    if (!body) return false;
    if (whole(body.PHONE_BIND_THIRD, 0) === 0) return true;
    const isWanted = await this.view.askToRebind();
    if (isWanted === false) this.view.resetCode();
    if (!isWanted) return false;
    return Boolean(await post(thirdBindCode, { ...parameters, MANDATORY: 1 }));
  }

  async submit({ phone, code }: SmsFormEntries): Promise<void> {
    const parameters = { ...loginParameters(), PHONE: phone, SMS_CODE: code, THIRD_TYPE: WECHAT } as const;
    const whenUnclear = () => {
      // With a phone number WeChat logs in at once.
      toast('暂时无法确认，请重新微信登录');
      this.navigation.openPwdLogin();
    };
    const body = await post(thirdBindPhone, parameters, { whenUnclear });
    if (!body) return this.checkSession();
    recordWechatEvent('user_auth_login_success_bind_phone_success');
    // Without a new session the one of the WeChat login goes on.
    parseUserBean({ ...body, SESSION_ID: text(body.SESSION_ID) || appSession.id });
    await completeLogin(phone, '手机号码绑定成功');
  }

  /** The phone is bound to the session of the WeChat login. Once that is gone, only a new login helps. */
  private checkSession(): void {
    if (appSession.id) return;
    toast('登录已失效，请重新登录');
    this.navigation.openPwdLogin();
  }
}
