import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../../framework/widgets/buttons/KQCheckBox';
import { ToggleItem } from '../../framework/widgets/forms/ToggleItem';
import { NO_COUPON } from './couponRowText';

/** A coupon's ticket with a check box, for the ToggleList that it is chosen in. Without a value it stands for none. */
@customElement('coupon-choose-cell')
export class CouponChooseCell<Value = unknown> extends ToggleItem<Value> {
  static override styles = [
    ToggleItem.styles,
    css`
      :host {
        display: flex;
        align-items: center;
        min-height: calc(104 * var(--px));
        padding-right: calc(30 * var(--px));
        overflow: hidden;
        border-radius: calc(12 * var(--px));
        font-size: calc(30 * var(--px));
        background: var(--card);
      }
      ::slotted(*),
      .none {
        flex: 1;
        min-width: 0;
      }
      .none {
        padding-left: calc(30 * var(--px));
      }
    `,
  ];

  override render() {
    return html`
      ${this.value ? html`<slot></slot>` : html`<span class="none">${NO_COUPON}</span>`}
      <kq-check-box ?checked=${this.selected}></kq-check-box>
    `;
  }
}
