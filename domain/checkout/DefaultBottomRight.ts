import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { priceText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/buttons/XTapButton';

/** What the chosen goods cost together, and the button that buys them, which is the content. */
@customElement('default-bottom-right')
export class DefaultBottomRight extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      align-items: center;
      gap: calc(20 * var(--px));
    }
    .total {
      flex: 1;
      white-space: nowrap;
      font-size: calc(24 * var(--px));
    }
    b {
      font-size: calc(34 * var(--px));
      font-weight: 600;
      color: var(--dark-red);
    }
    /* Gets narrower where large letters need the room. */
    x-tap-button {
      flex-basis: calc(250 * var(--px));
    }
  `;

  /** In fen; unknown while nothing is chosen. */
  @property({ type: Number }) total?: number;
  @property({ attribute: false }) act?: () => unknown;

  override render() {
    const { total } = this;
    return html`
      <span class="total">${total! >= 0 ? html`合计：<b>${priceText(total!)}</b>` : nothing}</span>
      <x-tap-button .act=${this.act}><slot></slot></x-tap-button>
    `;
  }
}
