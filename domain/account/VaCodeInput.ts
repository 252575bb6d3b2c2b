import { css, html } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { InputRow } from '../../framework/widgets/forms/InputRow';
import { smsCodeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/buttons/XTapButton';
import { codeFault } from './accountFaults';

const WAIT_MS = 120_000;

/** Takes the code of a text message, and has one sent: after that, the next one has to wait. */
@customElement('va-code-input')
export class VaCodeInput extends InputRow {
  static override styles = [
    ...InputRow.styles,
    css`
      x-tap-button {
        min-width: calc(190 * var(--px));
      }
    `,
  ];

  override icon = smsCodeIcon;
  override type = 'tel' as const;
  override maxlength = 6;
  override placeholder = '请输入短信验证码';
  override autocomplete = 'one-time-code';
  override check = codeFault;

  /** Has a code sent. Gives whether it is on its way. */
  @property({ attribute: false }) requestCode!: () => Promise<boolean>;

  /** Where the code has to go, and where the last one went. Who sees a mistyped number need not wait for the right one's. */
  @state() private phone = '';
  @state() private sentTo = '';
  @state() private secondsLeft = 0;
  private timer?: number;

  private get isWaiting(): boolean {
    return this.secondsLeft > 0 && this.phone === this.sentTo;
  }

  belongTo(phone: string): void {
    this.phone = phone;
  }

  private readonly ask = async (): Promise<void> => {
    const { phone } = this;
    if ((await this.requestCode()) && this.isConnected) this.startCountdown(phone);
  };

  private startCountdown(phone: string): void {
    clearInterval(this.timer);
    this.sentTo = phone;
    // The page sleeps while the user reads the message, so the clock counts and not the ticks.
    const end = Date.now() + WAIT_MS;
    const count = () => {
      this.secondsLeft = Math.ceil((end - Date.now()) / 1000);
      if (this.secondsLeft <= 0) this.resetCountdown();
    };
    this.timer = window.setInterval(count, 1000);
    count();
  }

  /** The next code need not wait any more. */
  allowNext(): void {
    this.sentTo = '';
  }

  resetCountdown(): void {
    clearInterval(this.timer);
    this.secondsLeft = 0;
    this.value = '';
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.resetCountdown();
  }

  protected override renderEnd() {
    const { isWaiting, secondsLeft } = this;
    return html`<x-tap-button
      small
      kind=${isWaiting ? 'plain' : 'outline'}
      ?disabled=${isWaiting}
      .act=${this.ask}
    >
      ${isWaiting ? `${secondsLeft}S` : '获取验证码'}
    </x-tap-button>`;
  }
}
