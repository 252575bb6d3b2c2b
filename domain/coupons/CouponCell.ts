import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';

/** A coupon as a ticket: on the stub what it is worth. What belongs to it, such as its button, is the content. */
@customElement('coupon-cell')
export class CouponCell extends LitElement {
  static override styles = css`
    :host {
      --edge: var(--blue);
      display: flex;
      align-items: center;
      min-height: calc(160 * var(--px));
      /* Two bites where the stub is torn off. */
      background:
        radial-gradient(circle at calc(220 * var(--px)) 0, var(--page) calc(12 * var(--px)), transparent 0),
        radial-gradient(circle at calc(220 * var(--px)) 100%, var(--page) calc(12 * var(--px)), var(--card) 0);
      border-left: calc(8 * var(--px)) solid var(--edge);
    }
    :host([scope='goods']) {
      --edge: var(--green);
    }
    :host([scope='store']) {
      --edge: var(--orange);
    }
    .stub {
      flex: none;
      box-sizing: border-box;
      width: calc(220 * var(--px));
      padding: calc(10 * var(--px));
      text-align: center;
      color: var(--dark-red);
    }
    .value {
      font-size: calc(48 * var(--px));
      font-weight: 600;
    }
    .value.long {
      font-size: calc(36 * var(--px));
    }
    small {
      font-size: calc(24 * var(--px));
      font-weight: normal;
    }
    .texts {
      display: flex;
      flex: 1;
      flex-direction: column;
      align-self: stretch;
      justify-content: center;
      min-width: 0;
      padding: calc(20 * var(--px)) calc(20 * var(--px)) calc(20 * var(--px)) calc(30 * var(--px));
      border-left: 1px dashed var(--line);
    }
    .name {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
      font-size: calc(30 * var(--px));
    }
    cache-image {
      width: calc(40 * var(--px));
      height: calc(40 * var(--px));
      margin-right: calc(10 * var(--px));
      border-radius: calc(6 * var(--px));
      vertical-align: middle;
    }
    .second {
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  /** Yuan, or tenths of the price for a discount. */
  @property() value = '';
  @property({ type: Boolean }) discount = false;
  /** Stands under the value, such as "满50使用". */
  @property() condition = '';
  @property() name = '';
  /** Stands under the name, such as the days on which it serves. */
  @property() validity = '';
  @property() logo = '';
  /** Where it serves: in the whole shop, for some goods, or in one store. */
  @property({ reflect: true }) scope: 'shop' | 'goods' | 'store' = 'shop';

  private renderValue() {
    const { value } = this;
    return html`<div class="value ${value.length > 5 ? 'long' : ''}">
      ${this.discount ? html`${value}<small>折</small>` : html`<small>￥</small>${value}`}
    </div>`;
  }

  override render() {
    const { condition, validity, logo } = this;
    return html`
      <div class="stub">
        ${this.renderValue()}
        ${condition ? html`<div class="second">${condition}</div>` : nothing}
      </div>
      <div class="texts">
        <div class="name">${logo ? html`<cache-image src=${logo}></cache-image>` : nothing}${this.name}</div>
        ${validity ? html`<div class="second">${validity}</div>` : nothing}
      </div>
      <slot></slot>
    `;
  }
}
