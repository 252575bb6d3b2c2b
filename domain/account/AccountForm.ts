import { css, html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { InputRow } from '../../framework/widgets/forms/InputRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/buttons/XTapButton';

/** Input rows and the button that sends them off, once each of them is right. The rows are its content. */
@customElement('account-form')
export class AccountForm extends LitElement {
  static override styles = [
    citySkin,
    css`
      x-tap-button {
        margin: calc(60 * var(--px)) calc(30 * var(--px)) 0;
      }
    `,
  ];

  @property() button = '确定';
  /** The rows are checked from the last to the first. */
  @property({ type: Boolean }) lastFirst = false;
  /** Sends the rows off. The button shows that it is busy until this has ended. */
  @property({ attribute: false }) send!: () => Promise<void>;

  @state() private isSending = false;

  private get rows(): InputRow[] {
    return [...this.children].filter((child) => child instanceof InputRow);
  }

  private async submit(): Promise<void> {
    if (this.isSending) return;
    const checked = this.lastFirst ? this.rows.reverse() : this.rows;
    if (!checked.every((row) => row.isRight())) return;
    this.isSending = true;
    await this.send();
    this.isSending = false;
  }

  /** The keyboard's own key leads through the rows and sends off the last. */
  private onKey(event: KeyboardEvent): void {
    if (event.key !== 'Enter' || !(event.composedPath()[0] instanceof HTMLInputElement)) return;
    const { rows } = this;
    const next = rows[rows.indexOf(event.target as InputRow) + 1];
    if (next) next.focus();
    else this.submit();
  }

  override render() {
    return html`
      <div class="card" @keydown=${this.onKey}><slot></slot></div>
      <x-tap-button ?busy=${this.isSending} @click=${this.submit}>${this.button}</x-tap-button>
    `;
  }
}
