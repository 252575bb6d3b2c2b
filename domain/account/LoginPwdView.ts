import { html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import './AccountForm';
import { passwordFault } from './accountFaults';
import './PasswordInput';
import type { PasswordInput } from './PasswordInput';

export interface LoginPwdActions {
  /** The current password is empty where the page does not ask for it. */
  submit(current: string, next: string): Promise<void>;
}

/** Takes a new login password, twice, and the current one where there is one. */
@customElement('login-pwd-view')
export class LoginPwdView extends LitElement {
  @property({ attribute: false }) actions!: LoginPwdActions;
  @property({ type: Boolean }) hasPassword = false;

  @query('.current') private current?: PasswordInput;
  @query('.next') private next!: PasswordInput;

  private readonly repeatFault = (repeated: string) =>
    passwordFault(repeated) || (repeated.trim() === this.next.text.trim() ? '' : '两次输入的密码不一致');

  private readonly submit = () => this.actions.submit(this.current?.text.trim() ?? '', this.next.text.trim());

  private renderCurrent() {
    return html`<password-input
      class="current"
      placeholder="请输入原始密码"
      autocomplete="current-password"
      enterkeyhint="next"
    ></password-input>`;
  }

  override render() {
    return html`<account-form .send=${this.submit}>
      ${this.hasPassword ? this.renderCurrent() : nothing}
      <password-input class="next" placeholder="请输入新登录密码" enterkeyhint="next"></password-input>
      <password-input
        placeholder="请确认新登录密码"
        enterkeyhint="go"
        .check=${this.repeatFault}
      ></password-input>
    </account-form>`;
  }
}
