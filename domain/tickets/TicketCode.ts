import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/QrBlock';

/**
 * The code of a ticket. One that was taken while it was shown leaves its place to the word for that: no other code may
 * move under the reader. One that was spent before needs no place. Where codes are kept, the word is stamped on them.
 */
@customElement('ticket-code')
export class TicketCode extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    div {
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: calc(16 * var(--px));
      padding: calc(10 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
      font-size: calc(28 * var(--px));
      text-align: center;
      overflow-wrap: anywhere;
    }
    .spent {
      visibility: hidden;
    }
  `;

  /** What a reader reads. */
  @property() code = '';
  /** What people tell it by. */
  @property() number = '';
  /** Why it no longer serves, such as "已使用". */
  @property() spent = '';
  @property({ type: Boolean }) isKept = false;

  private hasServed = false;

  override willUpdate(): void {
    this.hasServed ||= !this.spent;
  }

  override render() {
    const { code, number, spent, isKept, hasServed } = this;
    if (!hasServed && !isKept) return nothing;
    const isGone = spent && !isKept;
    return html`<div>
      <qr-block .code=${isGone ? '' : code} .instead=${spent} .stamp=${spent}></qr-block>
      <span class=${isGone ? 'spent' : ''}>票码：${number}</span>
    </div>`;
  }
}
