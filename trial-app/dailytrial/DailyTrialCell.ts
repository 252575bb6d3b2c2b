import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/goods/PreorderSkuModule';
import { evaluatePhase, type TrialPhase } from '../../domain/trials/evaluatePhase';
import { openTrialSkuDetail } from '../../domain/trials/openTrialPages';
import '../../framework/widgets/buttons/XTapFlowPanel';
import '../../framework/widgets/texts/CountDownTool';
import type { DailyTrial } from './DailyTrial';

/** Goods to try, and how long that can be done. A tap opens them. */
@customElement('daily-trial-cell')
export class DailyTrialCell extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .state {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: calc(90 * var(--px));
      margin-left: calc(30 * var(--px));
      padding-right: calc(30 * var(--px));
      border-top: var(--hairline) solid var(--line);
      font-size: calc(26 * var(--px));
      color: var(--text-second);
    }
    count-down-tool {
      color: var(--text);
    }
    .join {
      padding: 0 calc(28 * var(--px));
      border-radius: calc(30 * var(--px));
      font-size: calc(24 * var(--px));
      line-height: calc(60 * var(--px));
      color: #fff;
      background: var(--dark-blue);
    }
  `;

  @property({ attribute: false }) trial!: DailyTrial;

  private renderState(phase: TrialPhase) {
    const { start, end, left } = this.trial;
    if (phase === 'closed') return '已结束';
    const isOpen = phase === 'running';
    const join = left > 0 ? html`<span class="join">立即抢试</span>` : '已抢光';
    return html`
      <span>
        ${isOpen ? '距离结束还剩' : '距离开始还剩'}
        <count-down-tool
          to=${isOpen ? end : start}
          @countdown-end=${() => this.requestUpdate()}
        ></count-down-tool>
      </span>
      ${isOpen ? join : nothing}
    `;
  }

  override render() {
    const { id, title, picture, price, listPrice, left, start, end } = this.trial;
    const phase = evaluatePhase(start, end);
    return html`<x-tap-flow-panel @click=${() => openTrialSkuDetail(id)}>
      <preorder-sku-module
        picture=${picture}
        name=${title}
        kind=${left > 0 && phase !== 'closed' ? `剩余${left}件` : ''}
        price=${price}
        listPrice=${listPrice}
      ></preorder-sku-module>
      <span class="state">${this.renderState(phase)}</span>
    </x-tap-flow-panel>`;
  }
}
