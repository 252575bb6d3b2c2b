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

  @state() private isAsking = false;
  @state() private secondsLeft = 0;
  private timer?: number;

  /** A code was sent; the next one has to wait. */
  get isWaiting(): boolean {
    return this.secondsLeft > 0;
  }

  private async ask(): Promise<void> {
    if (this.isAsking || this.isWaiting) return;
    this.isAsking = true;
    const isSent = await this.requestCode();
    this.isAsking = false;
    if (isSent && this.isConnected) this.startCountdown();
  }

  private startCountdown(): void {
    clearInterval(this.timer);
    // The page sleeps while the user reads the message, so the clock counts and not the ticks.
    const end = Date.now() + WAIT_MS;
    const count = () => {
      this.secondsLeft = Math.ceil((end - Date.now()) / 1000);
      if (this.secondsLeft <= 0) this.resetCountdown();
    };
    this.timer = window.setInterval(count, 1000);
    count();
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
    const { isAsking, isWaiting, secondsLeft } = this;
    return html`<x-tap-button
      small
      kind=${isWaiting ? 'plain' : 'outline'}
      ?busy=${isAsking}
      ?disabled=${isWaiting}
      @click=${this.ask}
    >
      ${isWaiting ? `${secondsLeft}S` : '获取验证码'}
    </x-tap-button>`;
  }
}
