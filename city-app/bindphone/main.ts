import { changePhone, changePhoneCode } from '../../contract/account';
import { rememberPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import { SmsForm } from '../../domain/account/SmsForm';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { forgetUser } from '../../framework/server/loginRequired';
import { post } from '../../framework/server/post';
import { startPage } from '../../framework/server/startPage';

/** Gives the account another phone number. The user logs in anew with it. */
const view = new SmsForm();
view.phonePlaceholder = '请输入新的手机号码';
view.actions = {
  async requestCode(phone) {
    const isSent = await requestSmsCode(changePhoneCode, phone);
    if (!isSent) view.resetCode();
    return isSent;
  },
  async submit({ phone, code }) {
    if (!(await post(changePhone, { PHONE: phone, SMS_CODE: code }))) return;
    forgetUser();
    rememberPhone(phone);
    await toastAndGoBack('绑定成功,请重新登录');
  },
};
startPage({ view });
