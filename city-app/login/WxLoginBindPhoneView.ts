import { css, html, LitElement } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import '../../domain/account/SmsForm';
import type { SmsForm, SmsFormActions } from '../../domain/account/SmsForm';
import { WarnDialog } from './WarnDialog';

@customElement('wx-login-bind-phone-view')
export class WxLoginBindPhoneView extends LitElement {
  static override styles = css`
    :host {
      text-align: center;
    }
    p {
      margin: 0;
      padding: calc(40 * var(--px)) calc(30 * var(--px)) calc(28 * var(--px));
      color: var(--text-second);
    }
    cache-image {
      width: calc(100 * var(--px));
      height: calc(100 * var(--px));
      border-radius: 50%;
    }
    .name {
      margin: calc(12 * var(--px)) calc(60 * var(--px)) calc(18 * var(--px));
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    sms-form {
      text-align: start;
    }
  `;

  @property({ attribute: false }) actions!: SmsFormActions;
  @state() private picture = '';
  @state() private nickname = '';

  @query('sms-form') private form!: SmsForm;

  /** Starts anew with the user whom WeChat knows. */
  async show(picture: string, nickname: string): Promise<void> {
    this.picture = picture;
    this.nickname = nickname;
    await this.updateComplete;
    this.form.reset();
  }

  resetCode(): void {
    this.form.resetCode();
  }

  /** The phone belongs to another WeChat account: whether to bind it to this one. */
  askToRebind(): Promise<boolean | undefined> {
    return new WarnDialog().ask();
  }

  override render() {
    return html`
      <p>为了您的账户安全，请绑定手机号</p>
      <cache-image .src=${this.picture}></cache-image>
      <div class="name">${this.nickname}</div>
      <sms-form codeFirst .actions=${this.actions}></sms-form>
    `;
  }
}
