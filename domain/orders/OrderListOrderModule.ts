import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import '../checkout/StoreListModule';
import type { Order, OrderPart } from './Order';
import { openOrderDetail } from './openOrderDetail';
import './OrderOperations';
import type { OperationOutcome } from './OrderSubject';
import { orderGoodsRow } from './orderGoodsRow';
import { orderState } from './orderStates';

/** An order in a list, with what can be done about it. A tap elsewhere opens its page. */
@customElement('order-list-order-module')
export class OrderListOrderModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      .order {
        display: block;
        width: 100%;
      }
      .total {
        display: block;
        padding: 0 calc(30 * var(--px)) calc(20 * var(--px));
        text-align: right;
      }
      b {
        font-weight: 600;
        color: var(--dark-red);
      }
    `,
  ];

  @property({ attribute: false }) order!: Order;
  /** Hears what an operation has done. */
  @property({ attribute: false }) settle!: (outcome: OperationOutcome) => unknown;

  private renderPart({ name, logo, goods }: OrderPart, index: number) {
    const { word, colour } = orderState(this.order);
    return html`<store-list-module name=${name} logo=${logo}>
      ${index ? nothing : html`<span slot="end" style="color: ${colour}">${word}</span>`}
      ${goods.map((one) => orderGoodsRow(one, this.order))}
    </store-list-module>`;
  }

  override render() {
    const { order } = this;
    return html`
      <button class="order" @click=${() => openOrderDetail(order)}>
        ${order.parts.map((part, index) => this.renderPart(part, index))}
        <span class="total">合计：<b>${order.price}</b></span>
      </button>
      <order-operations
        .codes=${order.operations}
        .subject=${{ order, pagesToClose: 1 }}
        .settle=${this.settle}
      ></order-operations>
    `;
  }
}
