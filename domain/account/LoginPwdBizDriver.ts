import type { ApiCall } from '../../contract/ApiCall';
import { md5Hex } from '../../framework/runtime/globals';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { post } from '../../framework/server/post';
import { submitOnce } from '../../framework/server/submitOnce';
import { checkPointTask } from '../points/checkPointTask';
import type { LoginPwdActions, LoginPwdView } from './LoginPwdView';

/** How setting a login password differs from changing it. */
interface PasswordChange<Parameters> {
  call: ApiCall<Parameters, unknown>;
  /** Made of the digests of both passwords. */
  parameters(current: string, next: string): Parameters;
  successText: string;
}

/** Sets or changes the login password. */
export class LoginPwdBizDriver<Parameters> implements LoginPwdActions {
  constructor(
    view: LoginPwdView,
    private readonly change: PasswordChange<Parameters>,
  ) {
    view.actions = this;
  }

  submit(current: string, next: string): Promise<void> {
    const { call, parameters, successText } = this.change;
    return submitOnce(async () => {
      if (!(await post(call, parameters(md5Hex(current), md5Hex(next))))) return;
      // The dialog about a completed point task would close with the page.
      await toastAndGoBack(successText, checkPointTask(call.path));
    });
  }
}
