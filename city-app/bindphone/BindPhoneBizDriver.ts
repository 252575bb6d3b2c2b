import { changePhone, changePhoneCode } from '../../contract/account';
import { rememberPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import type { SmsForm, SmsFormActions, SmsFormEntries } from '../../domain/account/SmsForm';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { forgetUser } from '../../framework/server/loginRequired';
import { post } from '../../framework/server/post';
import { submitOnce } from '../../framework/server/submitOnce';

/** Gives the account another phone number. The user logs in anew with it. */
export class BindPhoneBizDriver implements SmsFormActions {
  constructor(private readonly view: SmsForm) {
    view.actions = this;
    view.phonePlaceholder = '请输入新的手机号码';
  }

  async requestCode(phone: string): Promise<boolean> {
    const isSent = await requestSmsCode(changePhoneCode, phone);
    if (!isSent) this.view.resetCode();
    return isSent;
  }

  submit({ phone, code }: SmsFormEntries): Promise<void> {
    return submitOnce(async () => {
      if (!(await post(changePhone, { PHONE: phone, SMS_CODE: code }))) return;
      forgetUser();
      rememberPhone(phone);
      await toastAndGoBack('绑定成功,请重新登录');
    });
  }
}
