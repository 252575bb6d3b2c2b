import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { KQPayType } from '../../contract/payTypes';
import '../../framework/widgets/icons/IconFont';
import '../../framework/widgets/buttons/KQCheckBox';
import { ToggleItem } from '../../framework/widgets/forms/ToggleItem';
import { rowStyles } from '../../framework/widgets/lists/rowStyles';
import { payLooks } from './payLooks';

/** A way to pay, as a row of a ToggleList. Its value is the pay type. */
@customElement('abs-pay-choose-ui')
export class AbsPayChooseUI extends ToggleItem<KQPayType> {
  static override styles = [
    ToggleItem.styles,
    rowStyles,
    css`
      .icon {
        padding: calc(8 * var(--px));
        border-radius: calc(12 * var(--px));
        font-size: calc(36 * var(--px));
        color: #fff;
      }
      kq-check-box {
        margin-left: auto;
      }
    `,
  ];

  override render() {
    const { name, icon, colour } = payLooks[this.value];
    return html`<div class="row">
      <icon-font class="icon" .icon=${icon} style="background: ${colour}"></icon-font>
      ${name}
      <kq-check-box ?checked=${this.selected}></kq-check-box>
    </div>`;
  }
}
