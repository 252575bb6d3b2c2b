import { css, html } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { beansText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/buttons/XTapButton';
import { PopupWindow } from '../../framework/widgets/dialogs/PopupWindow';
import '../../framework/widgets/forms/NumUIEditor';
import type { DrawGoods } from './DrawGoods';

const QUICK_COUNTS = [5, 10, 20, 50];

/** Lets the user choose how many tries to take. The last count is still there when it opens again. */
@customElement('luck-prop-module')
export class LuckPropModule extends PopupWindow {
  static override styles = [
    ...PopupWindow.styles,
    css`
      .row {
        display: flex;
        align-items: center;
        justify-content: space-between;
        padding: calc(10 * var(--px)) calc(16 * var(--px)) calc(10 * var(--px)) calc(30 * var(--px));
      }
      .quick {
        display: grid;
        grid-template-columns: repeat(4, 1fr);
        gap: calc(20 * var(--px));
        padding: calc(10 * var(--px)) calc(30 * var(--px));
      }
      .facts {
        display: flex;
        flex-wrap: wrap;
        justify-content: space-between;
        column-gap: calc(20 * var(--px));
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .bottom {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        border-top: var(--hairline) solid var(--line);
      }
      .total {
        flex: 1;
      }
      b {
        font-size: calc(34 * var(--px));
        font-weight: 600;
        color: var(--dark-red);
      }
      .bottom x-tap-button {
        min-width: calc(250 * var(--px));
      }
    `,
  ];

  override label = '选择人次';
  join!: (tries: number) => Promise<void>;

  @property({ attribute: false }) draw!: DrawGoods;
  @state() private tries = 1;

  /** Takes as many as there are, and where a try costs a bean no more than the user can pay. */
  private chooseQuickly(tries: number): void {
    const { left, price, beans } = this.draw;
    const most = price === 1 && beans ? Math.min(left, beans) : left;
    this.tries = Math.max(1, Math.min(tries, most));
  }

  protected override renderContent() {
    const { tries } = this;
    const { price, left, beans } = this.draw;
    return html`
      ${super.renderContent()}
      <div class="row">
        参与人次
        <num-ui-editor
          label="参与人次"
          .value=${tries}
          .maximum=${left}
          @value-change=${({ detail }: CustomEvent<number>) => {
            this.tries = detail;
          }}
        ></num-ui-editor>
      </div>
      <div class="quick">
        ${QUICK_COUNTS.map(
          (count) => html`<x-tap-button
            small
            kind=${count === tries ? 'outline' : 'plain'}
            @click=${() => this.chooseQuickly(count)}
          >${count}</x-tap-button>`,
        )}
      </div>
      <div class="facts">
        <span>${beansText(price)}一人次，剩余${left}人次</span>
        <span>我的试豆：${beans}</span>
      </div>
      <div class="bottom">
        <span class="total">合计：<b>${beansText(price * tries)}</b></span>
        <x-tap-button .act=${() => this.join(tries)}>立刻试</x-tap-button>
      </div>
    `;
  }
}
