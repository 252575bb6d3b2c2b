import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { CartGoods, CartStore } from './CartStore';

export interface StoreActions {
  tick(goods: readonly CartGoods[], isTicked: boolean): void;
  openCoupons(store: CartStore): void;
  open(stores: readonly CartStore[]): void;
  close(stores: readonly CartStore[]): Promise<void>;
}

/** A store in the cart. Its goods are the content. */
@customElement('cart-store-module')
export class CartStoreModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      header,
      .store {
        display: flex;
        align-items: center;
      }
      header {
        min-height: calc(96 * var(--px));
        padding-right: calc(10 * var(--px));
        border-bottom: var(--hairline) solid var(--line);
      }
      .store {
        flex: 1;
        min-width: 0;
        min-height: calc(80 * var(--px));
        font-size: calc(30 * var(--px));
      }
      kq-check-box {
        justify-content: center;
        width: calc(100 * var(--px));
      }
      cache-image {
        width: calc(44 * var(--px));
        height: calc(44 * var(--px));
        margin-right: calc(16 * var(--px));
        border-radius: calc(8 * var(--px));
      }
      .gone {
        margin-left: calc(30 * var(--px));
      }
      .name {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
    `,
  ];

  actions!: StoreActions;
  @property({ attribute: false }) store!: CartStore;
  /** None of its goods can be bought. */
  @property({ type: Boolean }) gone = false;
  @property({ type: Boolean }) ticked = false;
  /** The numbers of its goods can be changed. */
  @property({ type: Boolean }) open = false;

  private renderName() {
    const { store, ticked, gone } = this;
    const name = html`<cache-image class=${gone ? 'gone' : ''} src=${store.logo}></cache-image>
      <span class="name">${store.name}</span>`;
    if (gone) return html`<span class="store">${name}</span>`;
    return html`<button
      class="store"
      role="checkbox"
      aria-checked=${ticked}
      @click=${() => this.actions.tick(store.goods, !ticked)}
    >
      <kq-check-box ?checked=${ticked}></kq-check-box>${name}
    </button>`;
  }

  private renderEdit() {
    const { store, actions } = this;
    return this.open
      ? html`<x-tap-button small kind="text" .act=${() => actions.close([store])}>完成</x-tap-button>`
      : html`<x-tap-button small kind="text" .act=${() => actions.open([store])}>编辑</x-tap-button>`;
  }

  override render() {
    return html`
      <header>
        ${this.renderName()}
        <x-tap-button small kind="text" .act=${() => this.actions.openCoupons(this.store)}>领券</x-tap-button>
        ${this.gone ? nothing : this.renderEdit()}
      </header>
      <slot></slot>
    `;
  }
}
