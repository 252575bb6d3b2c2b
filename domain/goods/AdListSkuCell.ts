import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import { OFFLINE, openGoods } from './openGoods';
import type { ShownGoods } from './readGoodsCard';

/** Goods as a small card, as wide as its place. A tap opens their page. */
@customElement('ad-list-sku-cell')
export class AdListSkuCell extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
        min-width: 0;
        background: var(--card);
      }
      button {
        position: relative;
        display: block;
        width: 100%;
      }
      cache-image {
        display: flex;
        aspect-ratio: 1;
        width: 100%;
      }
      .offline {
        position: absolute;
        top: 0;
        left: 0;
        padding: 0 calc(12 * var(--px));
        border-bottom-right-radius: calc(12 * var(--px));
        font-size: calc(22 * var(--px));
        line-height: calc(40 * var(--px));
        color: #fff;
        background: var(--dark-blue);
      }
      .texts {
        display: block;
        padding: calc(12 * var(--px)) calc(16 * var(--px)) calc(16 * var(--px));
      }
      .name,
      .description {
        display: block;
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      .description,
      .list-price {
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
      .prices {
        display: flex;
        flex-wrap: wrap;
        align-items: baseline;
        column-gap: calc(10 * var(--px));
      }
      .price {
        font-size: calc(30 * var(--px));
        color: var(--dark-red);
      }
      .list-price {
        text-decoration: line-through;
      }
    `,
  ];

  @property({ attribute: false }) goods!: ShownGoods;

  override render() {
    const { id, name, description, picture, price, listPrice, values, type } = this.goods;
    return html`<button @click=${() => openGoods(id, values, type)}>
      <cache-image src=${picture}></cache-image>
      ${type === OFFLINE ? html`<span class="offline">线下</span>` : nothing}
      <span class="texts">
        <span class="name">${name}</span>
        ${description ? html`<span class="description">${description}</span>` : nothing}
        <span class="prices">
          <span class="price">￥${price}</span>
          ${listPrice && listPrice !== price ? html`<span class="list-price">￥${listPrice}</span>` : nothing}
        </span>
      </span>
    </button>`;
  }
}
