import {
  passwordLogin,
  recoverPassword,
  recoveryCode,
  register,
  registerCode,
  WRONG_PASSWORD,
} from '../../contract/account';
import { rememberPhone } from '../../domain/account/loginPhone';
import { requestSmsCode } from '../../domain/account/requestSmsCode';
import type { SmsForm, SmsFormActions, SmsFormEntries } from '../../domain/account/SmsForm';
import { forgetUser } from '../../framework/page/loginRequired';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { md5Hex, switchGlobal, textGlobal } from '../../framework/runtime/globals';
import { toast } from '../../framework/runtime/toast';
import { ask, post } from '../../framework/server/post';
import { acceptUser } from './acceptUser';
import { completeLogin } from './completeLogin';
import type { LoginNavigation, RegisterMode } from './LoginNavigation';
import { loginParameters } from './loginParameters';

interface NewPassword {
  PHONE: string;
  SMS_CODE: string;
  PASSWD: string;
}

/** After a lost answer: whether the new password opens the account. Other refusals do not tell. */
async function tryLogin({ PHONE, PASSWD }: NewPassword) {
  const parameters = { ...loginParameters(), USERNAME: PHONE, PASSWD };
  const reply = await ask(passwordLogin, parameters, { quiet: true, withoutSession: true });
  if (reply?.ok) return reply.body;
  return reply && WRONG_PASSWORD.includes(reply.code) ? false : undefined;
}

/** Gives a new user an account, or a forgetful one a new password. */
export class RegisterBizDriver implements SmsFormActions {
  mode!: RegisterMode;

  constructor(
    readonly view: SmsForm,
    private readonly navigation: LoginNavigation,
  ) {
    view.actions = this;
    view.withPassword = true;
  }

  get title(): string {
    return this.mode === 'register' ? '注册账号' : '忘记密码';
  }

  start(): void {
    this.view.reset('');
    if (this.mode === 'register') fire(new RecordEvent('user_register_enter'));
  }

  requestCode(phone: string): Promise<boolean> {
    const call = this.mode === 'register' ? registerCode : recoveryCode;
    return requestSmsCode(call, phone, { withoutSession: true });
  }

  submit({ phone, code, password = '' }: SmsFormEntries): Promise<void> {
    const parameters = { PHONE: phone, SMS_CODE: code, PASSWD: md5Hex(password.trim()) };
    return this.mode === 'register' ? this.register(parameters) : this.recover(parameters);
  }

  private async register(parameters: NewPassword): Promise<void> {
    const body = await post(
      register,
      { ...loginParameters(), ...parameters },
      {
        withoutSession: true,
        findOut: () => tryLogin(parameters),
        whenUnclear: () => toast('暂时无法确认，账号可能已经注册成功'),
      },
    );
    if (!body || !acceptUser(register, body)) return;
    fire(new RecordEvent('user_register_success'));
    await completeLogin(parameters.PHONE, `欢迎来到${textGlobal('cityappname')}`);
  }

  private async recover(parameters: NewPassword): Promise<void> {
    const body = await post(
      recoverPassword,
      { ...parameters, PLATFORM: switchGlobal('platform') ? 1 : 0 },
      {
        withoutSession: true,
        findOut: async () => (await tryLogin(parameters)) && {},
        whenUnclear: () => toast('暂时无法确认，新密码可能已经生效'),
      },
    );
    if (!body) return;
    forgetUser();
    rememberPhone(parameters.PHONE);
    await toast('密码设置成功,请重新登陆');
    this.navigation.openPwdLogin();
  }
}
