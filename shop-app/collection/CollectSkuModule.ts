import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { openGoods } from '../../domain/goods/openGoods';
import '../../domain/goods/PreorderSkuModule';
import '../../framework/widgets/buttons/XTapFlowPanel';
import type { Favourite } from './Favourite';

/** Favourite goods in a row. A tap opens their page. */
@customElement('collect-sku-module')
export class CollectSkuModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .gone {
      margin-left: auto;
      padding: 0 calc(8 * var(--px));
      border: var(--hairline) solid var(--sign-off);
      border-radius: 2px;
      font-size: calc(24 * var(--px));
      color: var(--text-off);
    }
  `;

  @property({ attribute: false }) goods!: Favourite;

  override render() {
    const { id, name, description, picture, price, listPrice, values, isGone } = this.goods;
    return html`<x-tap-flow-panel @click=${() => openGoods(id, values)}>
      <preorder-sku-module
        picture=${picture}
        name=${name}
        kind=${description}
        price=${price}
        listPrice=${listPrice}
      >
        ${isGone ? html`<span class="gone">失效</span>` : nothing}
      </preorder-sku-module>
    </x-tap-flow-panel>`;
  }
}
