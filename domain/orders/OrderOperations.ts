import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { OperationOutcome, OrderSubject } from './OrderSubject';
import { orderButtons } from './operations';

/** What can be done with an order or its goods, in a row below them. */
@customElement('order-operations')
export class OrderOperations extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      justify-content: flex-end;
      gap: 0 calc(20 * var(--px));
      padding: 0 calc(30 * var(--px)) calc(10 * var(--px));
    }
  `;

  @property({ attribute: false }) codes!: readonly number[];
  @property({ attribute: false }) subject!: OrderSubject;
  /** Hears what an operation has done. */
  @property({ attribute: false }) settle!: (outcome: OperationOutcome) => unknown;

  override render() {
    const buttons = orderButtons(this.codes, this.subject, this.settle);
    return buttons.length ? html`<div>${buttons}</div>` : nothing;
  }
}
