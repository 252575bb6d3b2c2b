import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { openGoods } from '../../domain/goods/openGoods';
import '../../domain/goods/PreorderSkuModule';
import { priceText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/buttons/KQCheckBox';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { CartGoods } from './CartStore';

export interface SkuActions {
  tick(goods: readonly CartGoods[], isTicked: boolean): void;
  changeNumber(goods: CartGoods, quantity: number): void;
}

/** Goods in the cart. A tap on them opens their page; while their store is open, their number can be changed. */
@customElement('cart-sku')
export class CartSku extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: flex;
        align-items: center;
      }
      .gone {
        flex: none;
        width: calc(100 * var(--px));
        text-align: center;
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .goods {
        flex: 1;
        min-width: 0;
      }
      preorder-sku-module {
        padding-left: 0;
      }
      .form {
        flex: 1;
        min-width: 0;
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      num-ui-editor {
        display: flex;
        margin-left: calc(-30 * var(--px));
      }
    `,
  ];

  actions!: SkuActions;
  @property({ attribute: false }) goods!: CartGoods;
  @property({ type: Boolean }) ticked = false;
  @property({ type: Boolean }) open = false;
  /** The number while it is being changed. */
  @property({ type: Number }) quantity = 0;

  /** What stands on the picture. */
  private get mark(): string {
    const { stock, quantity, isGone, takesStaffCard } = this.goods;
    if (!isGone && !this.open && quantity > stock) return stock > 0 ? `仅剩${stock}件` : '已售罄';
    return takesStaffCard ? '支持员工卡' : '';
  }

  private renderGoods() {
    const { name, picture, kind, price, listPrice, quantity, isGone } = this.goods;
    return html`<button class="goods" @click=${() => openGoods(this.goods.goodsId, this.goods.values)}>
      <preorder-sku-module
        picture=${picture}
        mark=${this.mark}
        name=${name}
        count=${quantity}
        kind=${isGone ? '商品已失效，有问题请联系客服' : kind}
        price=${!isGone && price >= 0 ? priceText(price) : ''}
        listPrice=${!isGone && listPrice > price ? priceText(listPrice) : ''}
      ></preorder-sku-module>
    </button>`;
  }

  private renderForm() {
    const { goods, quantity } = this;
    const { name, picture, kind, stock, quota } = goods;
    return html`<preorder-sku-module class="goods" picture=${picture} mark=${this.mark} name=${name}>
      <div class="form">
        ${kind}
        <num-ui-editor
          .value=${quantity}
          .maximum=${stock}
          .quota=${quota}
          @value-change=${({ detail }: CustomEvent<number>) => this.actions.changeNumber(goods, detail)}
        ></num-ui-editor>
      </div>
    </preorder-sku-module>`;
  }

  override render() {
    const { goods, ticked, open } = this;
    if (goods.isGone) return html`<span class="gone">失效</span>${this.renderGoods()}`;
    return html`
      <kq-check-box
        label=${goods.name}
        ?checked=${ticked}
        @click=${() => this.actions.tick([goods], !ticked)}
      ></kq-check-box>
      ${open ? this.renderForm() : this.renderGoods()}
    `;
  }
}
