import { html, nothing } from 'lit';
import type { ApiCall } from '../../contract/ApiCall';
import { md5Hex } from '../../framework/runtime/globals';
import { userBean } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { post } from '../../framework/server/post';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { checkLastPointTask } from '../points/checkPointTask';
import { passwordFault } from './accountFaults';
import { amendUser } from './amendUser';
import './PasswordInput';

/** How setting a login password differs from changing it. */
interface PasswordPage<Parameters> {
  call: ApiCall<Parameters, unknown>;
  /** Whether there is a password to be changed, which the user has to know. */
  hasPassword?: boolean;
  /** Made of the digests of both passwords. */
  parameters(current: string, next: string): Parameters;
  /** As a call's findOut, by the digest of the new password. */
  findOut?(next: string): Promise<object | false | undefined>;
  successText: string;
}

/** Starts a page that takes a new login password, twice. */
export function startLoginPwdPage<Parameters>({
  call,
  hasPassword,
  parameters,
  findOut,
  successText,
}: PasswordPage<Parameters>): void {
  const page = startFormPage<'current' | 'next'>({
    fields: () => html`<div class="card">
      ${
        hasPassword
          ? html`<password-input
              name="current"
              placeholder="请输入原始密码"
              autocomplete="current-password"
              enterkeyhint="next"
            ></password-input>`
          : nothing
      }
      <password-input name="next" placeholder="请输入新登录密码" enterkeyhint="next"></password-input>
      <password-input
        name="repeated"
        placeholder="请确认新登录密码"
        enterkeyhint="go"
        .check=${(repeated: string) =>
          passwordFault(repeated) ||
          (repeated.trim() === page.values.next!.trim() ? '' : '两次输入的密码不一致')}
      ></password-input>
    </div>`,
    async send({ current = '', next }) {
      const { USER_ID } = userBean;
      const digest = md5Hex(next.trim());
      const isTaken = await post(call, parameters(md5Hex(current.trim()), digest), {
        findOut: findOut && (() => findOut(digest)),
        whenUnclear: () => toast('暂时无法确认，新密码可能已经生效'),
      });
      if (!isTaken) return;
      amendUser(USER_ID, { ISSET_PASSWD: 1 });
      await toastAndGoBack(successText, checkLastPointTask(call.path));
    },
  });
}
