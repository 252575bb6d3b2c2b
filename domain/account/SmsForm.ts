import { html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import '../../framework/widgets/forms/InputForm';
import type { FormValues } from '../../framework/widgets/forms/InputForm';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import './PasswordInput';
import type { PasswordInput } from './PasswordInput';
import './PhoneNoInput';
import type { PhoneNoInput } from './PhoneNoInput';
import './VaCodeInput';
import type { VaCodeInput } from './VaCodeInput';

/** What the user typed, without the blanks around it. */
export interface SmsFormEntries {
  phone: string;
  code: string;
  /** Missing in a form that asks for none. */
  password?: string;
}

export interface SmsFormActions {
  /** Has a code sent to the phone. Gives whether it is on its way. */
  requestCode(phone: string): Promise<boolean>;
  submit(entries: SmsFormEntries): Promise<void>;
}

/** Somebody proves a phone number with the code of a text message. */
@customElement('sms-form')
export class SmsForm extends LitElement {
  static override styles = citySkin;

  @property({ attribute: false }) actions!: SmsFormActions;
  @property() phonePlaceholder = '请输入手机号码';
  @property({ type: Boolean }) withPassword = false;
  /** Asks for a missing code before it looks at the phone number. */
  @property({ type: Boolean }) codeFirst = false;
  @property() button = '确定';

  @query('phone-no-input') private phone!: PhoneNoInput;
  @query('va-code-input') private code!: VaCodeInput;
  @query('password-input') private password?: PasswordInput;

  /** Starts anew. Without a phone number the typed one stays. */
  async reset(phone?: string): Promise<void> {
    await this.updateComplete;
    if (phone !== undefined) this.phone.value = phone;
    this.code.belongTo(this.phone.text);
    this.resetCode();
    if (this.password) this.password.value = '';
  }

  /** Empties the code, and lets the user ask for one again. */
  resetCode(): void {
    this.code.resetCountdown();
  }

  /** Lets the user ask for another code at once. The one that is there stays. */
  allowNextCode(): void {
    this.code.allowNext();
  }

  private readonly requestCode = async () => {
    if (!this.phone.isRight()) return false;
    const isSent = await this.actions.requestCode(this.phone.text);
    if (isSent) this.code.focus();
    return isSent;
  };

  private readonly submit = (entries: FormValues) =>
    this.actions.submit(entries as unknown as SmsFormEntries);

  override render() {
    return html`<input-form .button=${this.button} .lastFirst=${this.codeFirst} .send=${this.submit}>
      <div class="card">
        <phone-no-input
          name="phone"
          .placeholder=${this.phonePlaceholder}
          enterkeyhint="next"
          @input=${() => this.code.belongTo(this.phone.text)}
        ></phone-no-input>
        <va-code-input
          name="code"
          enterkeyhint=${this.withPassword ? 'next' : 'go'}
          .requestCode=${this.requestCode}
        ></va-code-input>
        ${
          this.withPassword
            ? html`<password-input
                name="password"
                placeholder="请输入密码（6-20位）"
                enterkeyhint="go"
              ></password-input>`
            : nothing
        }
      </div>
    </input-form>`;
  }
}
