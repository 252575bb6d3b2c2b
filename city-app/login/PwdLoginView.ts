import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { isInBrowser } from '../../framework/runtime/phone/isInBrowser';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/InputForm';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import '../../domain/account/PasswordInput';
import type { PasswordInput } from '../../domain/account/PasswordInput';
import '../../domain/account/PhoneNoInput';
import type { PhoneNoInput } from '../../domain/account/PhoneNoInput';

export interface PwdLoginActions {
  login(name: string, password: string): Promise<void>;
  loginBySms(): void;
  recoverPassword(): void;
  loginByWechat(): Promise<void>;
}

@customElement('pwd-login-view')
export class PwdLoginView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      :host {
        display: flex;
        flex: 1;
        flex-direction: column;
      }
      .error {
        height: calc(50 * var(--px));
        margin: 0 calc(60 * var(--px));
        line-height: calc(60 * var(--px));
        color: var(--dark-red);
      }
      .links {
        display: flex;
        justify-content: space-between;
        margin: calc(10 * var(--px)) calc(40 * var(--px));
      }
      .links button {
        display: flex;
        align-items: center;
        min-height: calc(80 * var(--px));
        padding: 0 calc(20 * var(--px));
        color: var(--text-second);
      }
      .others {
        margin: auto calc(60 * var(--px)) 0;
        padding: calc(40 * var(--px)) 0;
        text-align: center;
      }
      .others p {
        display: flex;
        align-items: center;
        gap: calc(24 * var(--px));
        margin: 0 0 calc(24 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .others p::before,
      .others p::after {
        content: '';
        flex: 1;
        border-top: var(--hairline) solid var(--line);
      }
      img {
        display: block;
        width: calc(96 * var(--px));
        height: calc(96 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) actions!: PwdLoginActions;
  /** What is wrong with name or password. */
  @property() error = '';

  @query('phone-no-input') private name!: PhoneNoInput;
  @query('password-input') private password!: PasswordInput;

  /** Starts anew. Without a remembered phone number the typed one stays. */
  async reset(phone: string): Promise<void> {
    this.error = '';
    await this.updateComplete;
    if (phone) this.name.value = phone;
    this.password.value = '';
  }

  private readonly login = () => this.actions.login(this.name.text, this.password.text.trim());

  /** Only the shell can ask WeChat who its user is. */
  private renderOthers() {
    return html`<div class="others">
      <p>第三方登录</p>
      <x-tap-button kind="text" .act=${() => this.actions.loginByWechat()}>
        <img src="../images/login/wxlogin.png" alt="微信登录" />
      </x-tap-button>
    </div>`;
  }

  override render() {
    return html`
      <p class="error" role="alert">${this.error}</p>
      <input-form button="登录" .send=${this.login}>
        <div class="card">
        <phone-no-input autocomplete="username" enterkeyhint="next"></phone-no-input>
        <password-input autocomplete="current-password" enterkeyhint="go"></password-input>
        </div>
      </input-form>
      <div class="links">
        <button @click=${() => this.actions.loginBySms()}>短信验证码登录</button>
        <button @click=${() => this.actions.recoverPassword()}>忘记密码</button>
      </div>
      ${isInBrowser() ? nothing : this.renderOthers()}
    `;
  }
}
