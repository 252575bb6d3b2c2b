import { css, html, nothing } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import '../../domain/checkout/DefaultBottomRight';
import '../../domain/goods/GoodsPrice';
import type { Choice, GoodsProperty, GoodsSku } from '../../domain/goods/Specifications';
import { fenOf, yuanText } from '../../framework/runtime/texts/money';
import { toast } from '../../framework/runtime/toast';
import '../../framework/widgets/buttons/KQCloseButton';
import { BasePopupWindow } from '../../framework/widgets/dialogs/BasePopupWindow';
import '../../framework/widgets/forms/NumUIEditor';
import { pieceLimit } from '../../framework/widgets/forms/pieceLimit';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import '../../framework/widgets/pictures/CacheImage';
import type { Goods } from './Goods';

/** What the user chooses goods for. */
export interface Purchase {
  /** What the button says. */
  label: string;
  /** Gives what follows once the popup is gone; undefined when it failed, and the user may try again. */
  buy(sku: GoodsSku, quantity: number): Promise<(() => void) | undefined>;
}

/** Lets the user choose colour, size and the like, and how many pieces. */
@customElement('sku-pop-module')
export class SKUPopModule extends BasePopupWindow {
  static override styles = [
    ...BasePopupWindow.styles,
    css`
      header {
        display: flex;
        gap: calc(24 * var(--px));
        padding: calc(30 * var(--px)) calc(10 * var(--px)) calc(20 * var(--px)) calc(30 * var(--px));
      }
      cache-image {
        width: calc(180 * var(--px));
        height: calc(180 * var(--px));
        border-radius: calc(12 * var(--px));
      }
      .facts {
        flex: 1;
        align-self: flex-end;
        min-width: 0;
      }
      .second {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      kq-close-button {
        align-self: flex-start;
        margin-top: calc(-20 * var(--px));
        color: var(--text-second);
      }
      h2 {
        margin: 0 0 calc(16 * var(--px));
        font-size: calc(28 * var(--px));
        font-weight: normal;
      }
      section {
        padding: calc(20 * var(--px)) calc(30 * var(--px));
      }
      /* Leads to nothing together with the rest of the choice. */
      .off:not([selected]) {
        color: var(--text-off);
        text-decoration: line-through;
      }
      .quantity {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        padding-right: calc(16 * var(--px));
      }
      .quantity h2 {
        margin: 0;
      }
      .quota {
        font-size: calc(24 * var(--px));
        color: var(--dark-red);
      }
      num-ui-editor {
        margin-left: auto;
      }
      default-bottom-right {
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        border-top: var(--hairline) solid var(--line);
      }
    `,
  ];

  override label = '选择规格';

  @state() private goods?: Goods;
  @state() private purchase?: Purchase;
  @state() private choice: Choice = {};
  @state() private quantity = 1;

  /** Shows the goods as they are now, with nothing chosen but the values that are given: "12:34;13:57". */
  choose(goods: Goods, values: string, purchase: Purchase): void {
    this.goods = goods;
    this.purchase = purchase;
    this.choice = goods.specifications.offeredOf(values);
    this.quantity = 1;
    this.showOverlay();
  }

  private get sku(): GoodsSku | undefined {
    return this.goods?.specifications.skuOf(this.choice);
  }

  /** A value that the others rule out begins a new choice. */
  private chooseValue(property: string, value: string): void {
    const isPossible = this.goods!.specifications.leadsToSku(this.choice, property, value);
    this.choice = { ...(isPossible && this.choice), [property]: value };
  }

  private readonly confirm = async (): Promise<void> => {
    const { sku, quantity, timesClosed } = this;
    if (!sku) {
      toast('请选择属性规格');
      return;
    }
    const { pieces, message } = pieceLimit(sku.stock, this.goods!.quota);
    if (quantity > pieces) {
      toast(message);
      return;
    }
    const follow = await this.purchase!.buy(sku, quantity);
    if (!follow || timesClosed !== this.timesClosed) return;
    this.hideOverlay();
    follow();
  };

  private renderProperty({ id, name, values }: GoodsProperty) {
    const { choice } = this;
    const { specifications } = this.goods!;
    return html`<section>
      <h2>${name}</h2>
      <toggle-list
        look="chips"
        label=${name}
        @toggle-select=${({ detail }: ToggleSelectEvent<string>) => this.chooseValue(id, detail.item.value)}
      >
        ${values.map(
          (value) => html`<toggle-item
            class=${specifications.leadsToSku(choice, id, value.id) ? '' : 'off'}
            .value=${value.id}
            .selected=${choice[id] === value.id}
          >${value.name}</toggle-item>`,
        )}
      </toggle-list>
    </section>`;
  }

  protected override renderContent() {
    const { goods, sku, quantity } = this;
    if (!goods) return nothing;
    const { quota, pictures, specifications } = goods;
    return html`
      <header>
        <cache-image src=${sku?.picture || pictures[0] || ''}></cache-image>
        <div class="facts">
          <goods-price price=${sku ? sku.price : yuanText(goods.price)} ?from=${!sku && goods.isPriceFrom}>
          </goods-price>
          <div class="second">${sku ? `库存:${sku.stock}件` : '请选择属性规格'}</div>
        </div>
        <kq-close-button @click=${this.hideOverlay}></kq-close-button>
      </header>
      <div class="middle">
        ${specifications.properties.map((property) => this.renderProperty(property))}
        <section class="quantity">
          <h2>数量</h2>
          ${quota > 0 ? html`<span class="quota">此商品限购${quota}件</span>` : nothing}
          <num-ui-editor
            .value=${quantity}
            .maximum=${sku ? sku.stock : -1}
            .quota=${quota}
            @value-change=${({ detail }: CustomEvent<number>) => {
              this.quantity = detail;
            }}
          ></num-ui-editor>
        </section>
      </div>
      <default-bottom-right .total=${sku && quantity * fenOf(Number(sku.price))} .act=${this.confirm}>
        ${this.purchase!.label}
      </default-bottom-right>
    `;
  }
}
