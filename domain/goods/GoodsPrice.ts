import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** What goods cost, as the one number that their card is about. The list price is always money. */
@customElement('goods-price')
export class GoodsPrice extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      column-gap: calc(16 * var(--px));
      font-size: calc(24 * var(--px));
      color: var(--dark-red);
    }
    b {
      font-size: calc(48 * var(--px));
      font-weight: 600;
    }
    s {
      color: var(--text-second);
    }
  `;

  /** Yuan, as they are shown, or beans. */
  @property() price = '';
  @property({ type: Boolean }) beans = false;
  @property() listPrice = '';
  /** Some specifications cost more. */
  @property({ type: Boolean }) from = false;

  override render() {
    const { price, beans, listPrice, from } = this;
    if (!price) return nothing;
    return html`
      <span>${beans ? nothing : '￥'}<b>${price}</b>${beans ? ' 试豆' : nothing}${from ? ' 起' : nothing}</span>
      ${listPrice ? html`<s>￥${listPrice}</s>` : nothing}
    `;
  }
}
