import { passwordLogin, WRONG_PASSWORD } from '../../contract/account';
import { rememberedPhone } from '../../domain/account/loginPhone';
import { md5Hex } from '../../framework/runtime/globals';
import { type CallFailure, KQException } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import { acceptUser } from './acceptUser';
import { completeLogin } from './completeLogin';
import type { LoginNavigation } from './LoginNavigation';
import { loginParameters } from './loginParameters';
import type { PwdLoginActions, PwdLoginView } from './PwdLoginView';
import { wechatLogin } from './wechatLogin';

/** Logs in with phone number and password, and leads to the other ways in. */
export class PwdLoginBizDriver implements PwdLoginActions {
  readonly title = '登录';

  constructor(
    readonly view: PwdLoginView,
    private readonly navigation: LoginNavigation,
  ) {
    view.actions = this;
  }

  start(): void {
    this.view.reset(rememberedPhone());
  }

  async login(name: string, password: string): Promise<void> {
    this.view.error = '';
    const parameters = { ...loginParameters(), USERNAME: name, PASSWD: md5Hex(password) };
    const options = { withoutSession: true, onFailure: this.showWrongPassword };
    const body = await post(passwordLogin, parameters, options);
    if (body && acceptUser(passwordLogin, body)) await completeLogin(name);
  }

  private readonly showWrongPassword = (failure: CallFailure): boolean => {
    const isWrong = failure instanceof KQException && WRONG_PASSWORD.includes(failure.code);
    if (isWrong) this.view.error = '账号或密码错误，请重新输入';
    return isWrong;
  };

  loginByWechat(): Promise<void> {
    return wechatLogin(() => this.navigation.openWXLoginAndBindPhone());
  }

  loginBySms(): void {
    this.navigation.openMsgLogin();
  }

  recoverPassword(): void {
    this.navigation.openRegister('recovery');
  }
}
