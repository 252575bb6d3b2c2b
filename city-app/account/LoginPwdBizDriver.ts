import { md5Hex } from '../../framework/runtime/globals';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { submitOnce } from '../../framework/server/submitOnce';
import type { LoginPwdActions, LoginPwdView } from './LoginPwdView';

/** Sets or changes the login password. */
export class LoginPwdBizDriver implements LoginPwdActions {
  constructor(
    view: LoginPwdView,
    /** Gives the server the digests of the passwords; the answer is undefined when it refused. */
    private readonly store: (current: string, next: string) => Promise<object | undefined>,
    private readonly successText: string,
  ) {
    view.actions = this;
  }

  submit(current: string, next: string): Promise<void> {
    return submitOnce(async () => {
      if (await this.store(md5Hex(current), md5Hex(next))) await toastAndGoBack(this.successText);
    });
  }
}
