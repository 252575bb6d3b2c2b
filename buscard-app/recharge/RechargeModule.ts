import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { GoodsSku } from '../../domain/goods/Specifications';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { formatDiscount } from './formatDiscount';

/** Carries the amount that the user has chosen. */
export type RechargeEvent = CustomEvent<GoodsSku>;

/** The amounts that a card can be recharged with, three to a row. A tap fires "recharge". */
@customElement('recharge-module')
export class RechargeModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      toggle-item {
        position: relative;
        padding-block: calc(20 * var(--px));
      }
      .name {
        display: -webkit-box;
        overflow: hidden;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 2;
        font-size: calc(34 * var(--px));
        line-height: 1.2;
      }
      /* On the edge, where it leaves the name alone. */
      .badge {
        position: absolute;
        top: calc(-18 * var(--px));
        right: calc(-1 * var(--px));
        padding: 0 calc(10 * var(--px));
        border-radius: calc(4 * var(--px)) calc(20 * var(--px)) calc(4 * var(--px)) calc(4 * var(--px));
        font-size: calc(22 * var(--px));
        color: #fff;
        background: var(--dark-red);
      }
    `,
  ];

  @property({ attribute: false }) amounts: readonly GoodsSku[] = [];
  @property({ attribute: false }) selected?: GoodsSku;

  private readonly choose = ({ detail }: ToggleSelectEvent<GoodsSku>) =>
    this.dispatchEvent(new CustomEvent('recharge', { detail: detail.item.value }) satisfies RechargeEvent);

  private readonly renderAmount = (amount: GoodsSku) => {
    const discount = formatDiscount(amount.discount);
    return html`<toggle-item .value=${amount} ?selected=${amount === this.selected}>
      <span class="name">${amount.name}</span>
      <span class="third">售价:${amount.price}元</span>
      ${discount ? html`<span class="badge">${discount}</span>` : nothing}
    </toggle-item>`;
  };

  override render() {
    return html`<toggle-list look="buttons" label="充值金额" @toggle-select=${this.choose}>
      ${this.amounts.map(this.renderAmount)}
    </toggle-list>`;
  }
}
