import { smsLogin, smsLoginCode } from '../../contract/account';
import { rememberedPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import type { SmsForm, SmsFormActions, SmsFormEntries } from '../../domain/account/SmsForm';
import { type CallFailure, mayBeDone } from '../../framework/server/failures';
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
    return requestSmsCode(smsLoginCode, phone, { withoutSession: true });
  }

  async submit({ phone, code }: SmsFormEntries): Promise<void> {
    const parameters = { ...loginParameters(), PHONE: phone, SMS_CODE: code };
    const onFailure = (failure: CallFailure) => {
      // A code serves once, and this one may have served.
      if (mayBeDone(failure)) this.view.allowNextCode();
      return false;
    };
    const body = await post(smsLogin, parameters, { withoutSession: true, onFailure });
    if (body && acceptUser(smsLogin, body)) await completeLogin(phone);
  }
}
