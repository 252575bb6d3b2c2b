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

  /** Where the code has to go. */
  private phone = '';
  /** When each number may get its next one. Who sees a mistyped number need not wait for the right one's. */
  private readonly nextAt = new Map<string, number>();
  @state() private secondsLeft = 0;
  private timer?: number;

  belongTo(phone: string): void {
    this.phone = phone;
    this.count();
  }

  private readonly ask = async (): Promise<void> => {
    const { phone } = this;
    if (!(await this.requestCode()) || !this.isConnected) return;
    // The page sleeps while the user reads the message, so the clock counts and not the ticks.
    this.nextAt.set(phone, Date.now() + WAIT_MS);
    clearInterval(this.timer);
    this.timer = window.setInterval(this.count, 1000);
    this.count();
  };

  private readonly count = (): void => {
    const wasWaiting = this.nextAt.has(this.phone);
    for (const [phone, time] of this.nextAt) {
      if (time <= Date.now()) this.nextAt.delete(phone);
    }
    const time = this.nextAt.get(this.phone);
    this.secondsLeft = time ? Math.ceil((time - Date.now()) / 1000) : 0;
    if (wasWaiting && !time) this.value = '';
    if (!this.nextAt.size) clearInterval(this.timer);
  };

  /** The next code need not wait any more. */
  allowNext(): void {
    this.nextAt.delete(this.phone);
    this.count();
  }

  resetCountdown(): void {
    this.allowNext();
    this.value = '';
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.nextAt.clear();
    this.resetCountdown();
  }

  protected override renderEnd() {
    const { secondsLeft } = this;
    const isWaiting = secondsLeft > 0;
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
