import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../../framework/widgets/buttons/KQCheckBox';
import { ToggleItem } from '../../framework/widgets/forms/ToggleItem';

/** One choice of the ToggleList in which the user chooses a coupon, or none: what it shows, and a check box. */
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
      ::slotted(*) {
        flex: 1;
        min-width: 0;
      }
    `,
  ];

  override render() {
    return html`<slot></slot><kq-check-box ?checked=${this.selected}></kq-check-box>`;
  }
}
