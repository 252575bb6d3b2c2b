import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/checkout/StoreListModule';
import '../../domain/goods/PreorderSkuModule';
import { openRefundDetail } from '../../domain/refunds/openRefundPages';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { RefundEntry } from './RefundEntry';

/** Money that was asked back for goods, in a list. A tap opens its page. */
@customElement('refund-store-module')
export class RefundStoreModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button {
        display: block;
        width: 100%;
      }
      .state {
        color: var(--text-second);
      }
      .in-force {
        color: var(--dark-blue);
      }
      .fee {
        margin-left: auto;
      }
      b {
        font-size: calc(32 * var(--px));
        font-weight: normal;
        color: var(--dark-red);
      }
    `,
  ];

  @property({ attribute: false }) refund!: RefundEntry;

  override render() {
    const { id, store, logo, state, isInForce, goods, picture, kind, fee } = this.refund;
    return html`<button @click=${() => openRefundDetail(id)}>
      <store-list-module name=${store} logo=${logo}>
        <span slot="end" class="state ${isInForce ? 'in-force' : ''}">${state}</span>
        <preorder-sku-module picture=${picture} name=${goods} kind=${kind}>
          ${fee ? html`<span class="fee">退款：<b>${fee}</b></span>` : nothing}
        </preorder-sku-module>
      </store-list-module>
    </button>`;
  }
}
