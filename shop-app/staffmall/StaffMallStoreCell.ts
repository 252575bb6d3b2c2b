import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/goods/AdListSkuCell';
import { openStaffStore } from '../../domain/goods/openStaffStore';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Store } from './Store';

/** A store with some of its goods. A tap on its picture opens the store, one on goods opens those. */
@customElement('staff-mall-store-cell')
export class StaffMallStoreCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button,
      cache-image {
        display: flex;
        width: 100%;
      }
      cache-image {
        aspect-ratio: 5 / 2;
      }
      .goods {
        display: grid;
        grid-template-columns: repeat(3, minmax(0, 1fr));
        gap: calc(20 * var(--px));
        padding: calc(20 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) store!: Store;

  override render() {
    const { id, picture, goods } = this.store;
    return html`
      <button aria-label="进入店铺" @click=${() => openStaffStore(id)}>
        <cache-image src=${picture}></cache-image>
      </button>
      ${
        goods.length
          ? html`<div class="goods">
              ${goods.map((each) => html`<ad-list-sku-cell .goods=${each}></ad-list-sku-cell>`)}
            </div>`
          : nothing
      }
    `;
  }
}
