import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { aboutIcon } from '../../framework/widgets/icons/icons';

/** Says how current the balances are. */
@customElement('ic-card-notice')
export class ICCardNotice extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    p {
      display: flex;
      gap: calc(12 * var(--px));
      margin: 0;
      padding: calc(18 * var(--px)) calc(24 * var(--px));
      font-size: calc(24 * var(--px));
      color: var(--text-second);
      background: var(--pale-orange);
    }
    icon-font {
      font-size: calc(32 * var(--px));
      color: var(--orange);
    }
  `;

  override render() {
    return html`<p>
      <icon-font .icon=${aboutIcon}></icon-font>由于IC卡结算周期，以下数据统计至今日凌晨2:00。
    </p>`;
  }
}
