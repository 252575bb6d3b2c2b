import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import { BasePopupWindow } from '../../framework/widgets/dialogs/BasePopupWindow';

/** What beans would take off the price. No order takes any: the numbers are examples, and both buttons only close it. */
@customElement('try-point-dialog')
export class TryPointDialog extends BasePopupWindow {
  static override styles = [
    ...BasePopupWindow.styles,
    css`
      p,
      footer {
        display: flex;
        align-items: baseline;
        justify-content: space-between;
        gap: calc(20 * var(--px));
        margin: 0;
        padding: calc(30 * var(--px)) calc(30 * var(--px)) 0;
      }
      .value {
        justify-content: flex-start;
      }
      b {
        font-size: calc(48 * var(--px));
        color: var(--dark-red);
      }
      .second {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      footer {
        padding-bottom: calc(30 * var(--px));
      }
      x-tap-button {
        flex: 1;
      }
    `,
  ];

  override label = '试豆抵价';

  protected override renderContent() {
    return html`
      <p><span>当前试豆数:30</span><span class="second">如何获取试豆?</span></p>
      <p class="value">
        <span><b>2</b>元</span>
        <span>可抵现金<br /><span class="second">（消耗20个试豆，占商品价格的10%）</span></span>
      </p>
      <footer>
        <x-tap-button kind="outline" @click=${this.hideOverlay}>不抵价</x-tap-button>
        <x-tap-button @click=${this.hideOverlay}>确认抵价</x-tap-button>
      </footer>
    `;
  }
}
