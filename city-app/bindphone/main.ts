import { changePhone, changePhoneCode } from '../../contract/account';
import { unreadMessageCount } from '../../contract/messages';
import { ReplyCode } from '../../contract/replyCodes';
import { rememberPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import { SmsForm } from '../../domain/account/SmsForm';
import { forgetUser } from '../../framework/page/loginRequired';
import { startPage } from '../../framework/page/startPage';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { isLoginRefusal } from '../../framework/server/failures';
import { ask, post } from '../../framework/server/post';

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
    const findOut = async () => {
      const reply = await ask(unreadMessageCount, {}, { quiet: true, onFailure: isLoginRefusal });
      // The city ends the session of who has changed the number.
      if (reply?.code === ReplyCode.sessionInvalid) return {};
      return reply?.ok ? false : undefined;
    };
    const whenUnclear = () => toast('暂时无法确认，新手机号可能已经绑定');
    if (!(await post(changePhone, { PHONE: phone, SMS_CODE: code }, { findOut, whenUnclear }))) return;
    forgetUser();
    rememberPhone(phone);
    await toastAndGoBack('绑定成功,请重新登录');
  },
};
startPage({ view });
