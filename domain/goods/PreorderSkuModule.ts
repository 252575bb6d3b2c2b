import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';

/** Goods in a row: picture, name, count, kind and prices. What else belongs to them goes into the content. */
@customElement('preorder-sku-module')
export class PreorderSkuModule extends LitElement {
  static override styles = css`
    :host {
      position: relative;
      display: flex;
      gap: calc(20 * var(--px));
      padding: calc(20 * var(--px)) calc(30 * var(--px));
      background: var(--card);
    }
    cache-image {
      width: calc(160 * var(--px));
      height: calc(160 * var(--px));
      border-radius: calc(8 * var(--px));
    }
    .mark {
      position: absolute;
      top: calc(140 * var(--px));
      width: calc(160 * var(--px));
      border-radius: 0 0 calc(8 * var(--px)) calc(8 * var(--px));
      text-align: center;
      font-size: calc(22 * var(--px));
      line-height: calc(40 * var(--px));
      color: #fff;
      background: rgb(0 0 0 / 60%);
    }
    .texts {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-width: 0;
    }
    .line {
      display: flex;
      align-items: baseline;
      gap: calc(16 * var(--px));
    }
    .name,
    .kind {
      display: -webkit-box;
      flex: 1;
      overflow: hidden;
      overflow-wrap: anywhere;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: var(--lines, none);
    }
    .count,
    .kind,
    .list-price {
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
    .prices {
      margin-top: auto;
    }
    .price {
      font-size: calc(32 * var(--px));
      color: var(--dark-red);
    }
    .list-price {
      text-decoration: line-through;
    }
  `;

  @property() picture = '';
  /** A word on the picture. */
  @property() mark = '';
  @property() name = '';
  @property({ type: Number }) count = 0;
  /** Colour, size and the like. */
  @property() kind = '';
  /** As texts: beans are a price too. */
  @property() price = '';
  @property() listPrice = '';

  override render() {
    return html`
      <cache-image src=${this.picture}></cache-image>
      ${this.mark ? html`<span class="mark">${this.mark}</span>` : ''}
      <div class="texts">
        <div class="line">
          <span class="name">${this.name}</span>
          ${this.count ? html`<span class="count">×${this.count}</span>` : ''}
        </div>
        <div class="line"><span class="kind">${this.kind}</span></div>
        <div class="line prices">
          ${this.price ? html`<span class="price">${this.price}</span>` : ''}
          ${this.listPrice ? html`<span class="list-price">${this.listPrice}</span>` : ''}
          <slot></slot>
        </div>
      </div>
    `;
  }
}
