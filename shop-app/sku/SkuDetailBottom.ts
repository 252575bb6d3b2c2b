import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/BubbleNotice';
import '../../framework/widgets/buttons/KQCartButton';
import '../../framework/widgets/buttons/KQFavouriteButton';
import '../../framework/widgets/buttons/KQServiceButton';
import '../../framework/widgets/buttons/XTapButton';
import { type Goods, isForSale } from './Goods';

export interface SkuActions {
  openCustomerService(): void;
  toggleFavourite(): void;
  openCart(): void;
  chooseForCart(): void;
  chooseToBuy(): void;
}

/** What can be done with goods, always in reach. */
@customElement('sku-detail-bottom')
export class SkuDetailBottom extends LitElement {
  static override styles = css`
    .signs {
      display: flex;
      flex: none;
      margin-left: calc(-20 * var(--px));
      color: var(--text-second);
    }
    .cart {
      position: relative;
    }
    bubble-notice {
      pointer-events: none;
    }
    x-tap-button {
      flex: 1;
      min-width: 0;
    }
  `;

  actions!: SkuActions;
  @property({ attribute: false }) goods!: Goods;
  /** Goods that are fetched in a shop are bought one by one: the cart and the favourites know only the others. */
  @property({ type: Boolean }) offline = false;
  @property({ type: Number }) cartCount = 0;

  private renderCollecting() {
    const { goods, actions, cartCount } = this;
    return html`
      <kq-favourite-button ?on=${goods.isFavourite} @click=${actions.toggleFavourite}></kq-favourite-button>
      <span class="cart">
        <kq-cart-button @click=${actions.openCart}></kq-cart-button>
        <bubble-notice .count=${cartCount}></bubble-notice>
      </span>
    `;
  }

  private renderButtons() {
    const { goods, actions, offline } = this;
    if (!isForSale(goods)) {
      return html`<x-tap-button kind="plain" disabled>库存不足</x-tap-button>`;
    }
    return html`
      ${offline ? nothing : html`<x-tap-button kind="outline" .act=${actions.chooseForCart}>加入购物车</x-tap-button>`}
      <x-tap-button .act=${actions.chooseToBuy}>立即购买</x-tap-button>
    `;
  }

  override render() {
    return html`<bottom-bar>
      <span class="signs">
        <kq-service-button @click=${this.actions.openCustomerService}></kq-service-button>
        ${this.offline ? nothing : this.renderCollecting()}
      </span>
      ${this.renderButtons()}
    </bottom-bar>`;
  }
}
