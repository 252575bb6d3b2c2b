import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { boughtGoodsRow } from '../goods/boughtGoodsRow';
import type { OrderGoods } from './Order';

const ANNOUNCED_LATER = 1;

/** The goods of a draw, the tries that were bought, and what came of them. */
@customElement('try-luck-sku-module')
export class TryLuckSkuModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      column-gap: calc(20 * var(--px));
      margin: 0;
      padding: 0 calc(30 * var(--px));
      font-size: calc(24 * var(--px));
      color: var(--text-second);
      overflow-wrap: anywhere;
    }
    .result {
      padding-bottom: calc(20 * var(--px));
      font-size: calc(28 * var(--px));
      color: var(--text);
    }
    .won {
      color: var(--dark-blue);
    }
  `;

  @property({ attribute: false }) goods!: OrderGoods;
  /** That of the order. */
  @property({ type: Number }) state = 0;

  private renderResult() {
    const { hasWon = false, winNo } = this.goods.tries ?? {};
    // Who has not paid takes no part.
    if (this.state < 0) return nothing;
    if (this.state === ANNOUNCED_LATER) return html`<p class="result">即将揭晓</p>`;
    return html`<p class="result ${hasWon ? 'won' : ''}">${hasWon ? `中奖号码：${winNo}` : '很遗憾！再接再厉吧'}</p>`;
  }

  override render() {
    const { issue, count } = this.goods.tries!;
    return html`
      <p><span>期号：${issue}</span><span>购买${count}人次</span></p>
      ${boughtGoodsRow(this.goods)}
      ${this.renderResult()}
    `;
  }
}
