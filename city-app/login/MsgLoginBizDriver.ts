import { smsLogin, smsLoginCode } from '../../contract/account';
import { rememberedPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import type { SmsForm, SmsFormActions, SmsFormEntries } from '../../domain/account/SmsForm';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { acceptUser } from './acceptUser';
import { completeLogin } from './completeLogin';
import { loginParameters } from './loginParameters';

/** Logs in with a code sent to the user's phone. */
export class MsgLoginBizDriver implements SmsFormActions {
  readonly title = '验证码登录';

  constructor(readonly view: SmsForm) {
    view.actions = this;
    view.button = '登录';
  }

  start(): void {
    this.view.reset(rememberedPhone() || undefined);
  }

  requestCode(phone: string): Promise<boolean> {
    return requestSmsCode(smsLoginCode, phone);
  }

  async submit({ phone, code }: SmsFormEntries): Promise<void> {
    const parameters = { ...loginParameters(), PHONE: phone, SMS_CODE: code };
    // A code serves once.
    const whenUnclear = () => {
      toast('登录没有完成，请重新获取验证码');
      this.view.resetCode();
    };
    const body = await post(smsLogin, parameters, { withoutSession: true, whenUnclear });
    if (body && acceptUser(smsLogin, body)) await completeLogin(phone);
  }
}
