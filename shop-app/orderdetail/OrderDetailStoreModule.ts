import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/checkout/StoreListModule';
import type { Order, OrderGoods, OrderPart } from '../../domain/orders/Order';
import '../../domain/orders/OrderOperations';
import type { OperationOutcome } from '../../domain/orders/OrderSubject';
import { orderGoodsRow } from '../../domain/orders/orderGoodsRow';
import { orderKindOf } from '../../domain/orders/orderKinds';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

/** What comes from one store, and what can be done with each of its goods. A tap on goods opens their page. */
@customElement('order-detail-store-module')
export class OrderDetailStoreModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      .goods {
        /* Their page does not tell what was bought of them, and may be gone. */
        --lines: none;
        display: block;
        width: 100%;
      }
    `,
  ];

  @property({ attribute: false }) order!: Order;
  @property({ attribute: false }) store!: OrderPart;
  /** Hears what an operation has done. */
  @property({ attribute: false }) settle!: (outcome: OperationOutcome) => unknown;

  private renderGoods(goods: OrderGoods) {
    const { order } = this;
    const { openGoods } = orderKindOf(order);
    const row = orderGoodsRow(goods, order);
    return html`
      ${openGoods ? html`<button class="goods" @click=${() => openGoods(goods)}>${row}</button>` : row}
      <order-operations
        .codes=${goods.operations}
        .subject=${{ order, goods, pagesToClose: 2 }}
        .settle=${this.settle}
      ></order-operations>
    `;
  }

  override render() {
    const { name, logo, goods } = this.store;
    return html`<store-list-module name=${name} logo=${logo}>
      ${goods.map((one) => this.renderGoods(one))}
    </store-list-module>`;
  }
}
