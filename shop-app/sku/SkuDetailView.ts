import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/goods/GoodsAboutModule';
import '../../domain/goods/GoodsPrice';
import { goodsHeadStyles } from '../../domain/goods/goodsHeadStyles';
import { yuanText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/icons/IconFont';
import { successIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { Goods } from './Goods';
import type { SkuActions } from './SkuDetailBottom';
import './SkuDetailBottom';

const PROMISES = ['正品保障', '72小时内发货', '支持支付宝、微信'];
const OFFLINE_PROMISES = PROMISES.filter((promise) => !promise.includes('发货'));

/** Goods with all that makes somebody buy them. */
@customElement('sku-detail-view')
export class SkuDetailView extends LitElement {
  static override styles = [
    citySkin,
    goodsHeadStyles,
    css`
      .brand {
        display: flex;
        gap: calc(12 * var(--px));
        align-items: center;
        margin-top: calc(16 * var(--px));
      }
      .promises {
        display: flex;
        flex-wrap: wrap;
        gap: calc(8 * var(--px)) calc(34 * var(--px));
        padding: calc(24 * var(--px)) calc(30 * var(--px));
      }
      list-row + .promises {
        padding-top: 0;
      }
      .promises icon-font {
        margin-right: calc(4 * var(--px));
        font-size: calc(28 * var(--px));
        color: var(--green);
      }
    `,
  ];

  actions!: SkuActions & { openCoupons(): void };
  /** Fetched in a shop. */
  offline = false;
  @property({ attribute: false }) goods!: Goods;
  @property({ type: Number }) cartCount = 0;

  private renderHead() {
    const { name, description, brand, price, isPriceFrom, listPrice } = this.goods;
    return html`<section class="card inside">
      <goods-price
        price=${price >= 0 ? yuanText(price) : ''}
        listPrice=${listPrice > price ? yuanText(listPrice) : ''}
        ?from=${isPriceFrom}
      ></goods-price>
      <h1>${this.offline ? html`<span class="tag">线下</span> ` : nothing}${name}</h1>
      <p class="third">${description}</p>
      ${brand ? html`<p class="brand third"><span class="tag">品牌</span><span>${brand}</span></p>` : nothing}
    </section>`;
  }

  private renderPromises() {
    const promises = this.offline ? OFFLINE_PROMISES : PROMISES;
    return html`<p class="promises third">
      ${promises.map((promise) => html`<span><icon-font .icon=${successIcon}></icon-font>${promise}</span>`)}
    </p>`;
  }

  override render() {
    const { goods, offline, actions } = this;
    const { id, pictures, coupon } = goods;
    return html`
      <abs-ad-without-url indicator="number" .pictures=${pictures}></abs-ad-without-url>
      ${this.renderHead()}
      <section class="card">
        ${
          coupon
            ? html`<list-row arrow label="优惠券" value=${coupon} @click=${actions.openCoupons}></list-row>`
            : nothing
        }
        ${this.renderPromises()}
      </section>
      <goods-about-module spuId=${id} .about=${goods}></goods-about-module>
      <sku-detail-bottom
        .actions=${actions}
        .goods=${goods}
        .cartCount=${this.cartCount}
        ?offline=${offline}
      ></sku-detail-bottom>
    `;
  }
}
