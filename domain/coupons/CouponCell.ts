import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Coupon } from './Coupon';

/** A coupon as a ticket: on the stub what it is worth. What belongs to it, such as its button, is the content. */
@customElement('coupon-cell')
export class CouponCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
        background: var(--card);
      }
      .cell {
        display: flex;
        align-items: center;
      }
      ::slotted(x-tap-button) {
        margin-right: calc(20 * var(--px));
      }
      .ticket {
        box-sizing: border-box;
        display: flex;
        flex: 1;
        align-items: center;
        align-self: stretch;
        min-width: 0;
        min-height: calc(160 * var(--px));
        /* Two bites where the stub is torn off. */
        background:
          radial-gradient(circle at calc(220 * var(--px)) 0, var(--page) calc(12 * var(--px)), transparent 0),
          radial-gradient(circle at calc(220 * var(--px)) 100%, var(--page) calc(12 * var(--px)), transparent 0);
        border-left: calc(8 * var(--px)) solid var(--blue);
      }
      .goods {
        border-color: var(--green);
      }
      .store {
        border-color: var(--orange);
      }
      .spent {
        border-color: var(--sign-off);
      }
      .spent .stub,
      .spent .name {
        color: var(--text-second);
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
        font-size: calc(30 * var(--px));
        overflow-wrap: anywhere;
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
      .days {
        white-space: nowrap;
      }
      .state {
        margin-right: calc(30 * var(--px));
        font-size: calc(28 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) coupon!: Coupon;
  /** With all that is told of it, such as what it is for. */
  @property({ type: Boolean }) whole = false;
  /** What a tap does, where there is more to see. */
  @property({ attribute: false }) act?: () => unknown;

  private renderValue() {
    const { value, isDiscount } = this.coupon;
    return html`<div class="value ${value.length > 5 ? 'long' : ''}">
      ${isDiscount ? html`${value}<small>折</small>` : html`<small>￥</small>${value}`}
    </div>`;
  }

  private renderTicket() {
    const { name, condition, validity, serves, logo, spent } = this.coupon;
    return html`
      <span class="stub">
        ${this.renderValue()}
        ${condition ? html`<div class="second">${condition}</div>` : nothing}
      </span>
      <span class="texts">
        <span class="name">${logo ? html`<cache-image src=${logo}></cache-image>` : nothing}${name}</span>
        ${this.whole && serves ? html`<span class="second">使用范围：${serves}</span>` : nothing}
        ${validity ? html`<span class="second">有效期：<span class="days">${validity}</span></span>` : nothing}
      </span>
      ${spent ? html`<span class="state">${spent}</span>` : nothing}
    `;
  }

  override render() {
    const { scope = 'shop', spent } = this.coupon;
    const look = `ticket ${spent ? 'spent' : scope}`;
    const ticket = this.renderTicket();
    return html`<div class="cell">
      ${
        this.act
          ? html`<button class=${look} @click=${this.act}>${ticket}</button>`
          : html`<div class=${look}>${ticket}</div>`
      }
      <slot></slot>
    </div>`;
  }
}
