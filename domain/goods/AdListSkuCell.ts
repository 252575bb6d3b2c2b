import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { GoodsType } from '../../contract/goods';
import { goodsCardStyles } from './goodsCardStyles';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import { openGoods } from './openGoods';
import type { ShownGoods } from './readGoodsCard';

/** Goods as a small card, as wide as its place. A tap opens their page. */
@customElement('ad-list-sku-cell')
export class AdListSkuCell extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    goodsCardStyles,
    css`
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
      ${type === GoodsType.offline ? html`<span class="mark">线下</span>` : nothing}
      <span class="texts">
        <span class="name">${name}</span>
        ${description ? html`<span class="description">${description}</span>` : nothing}
        <span class="prices">
          ${price ? html`<span class="price">￥${price}</span>` : nothing}
          ${listPrice ? html`<span class="list-price">￥${listPrice}</span>` : nothing}
        </span>
      </span>
    </button>`;
  }
}
