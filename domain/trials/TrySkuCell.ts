import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/bars/ProgressBar';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import { goodsCardStyles } from '../goods/goodsCardStyles';
import { openTryLuckDetail } from './openTrialPages';
import type { ShownDraw } from './ShownDraw';

/** From here on it is worth a mark that a draw ends soon. */
const SOON = 90;

/**
 * An issue of a draw: its goods, and how much of it is taken. A tap opens it. A card for a grid; "row" puts the picture
 * beside the texts. Content takes the place of the progress.
 */
@customElement('try-sku-cell')
export class TrySkuCell extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    goodsCardStyles,
    css`
      .value,
      .progress {
        display: block;
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      progress-bar {
        margin-top: calc(8 * var(--px));
      }

      :host([row]) button {
        display: flex;
        gap: calc(20 * var(--px));
        padding: calc(20 * var(--px)) calc(30 * var(--px));
      }
      :host([row]) cache-image {
        width: calc(160 * var(--px));
        height: calc(160 * var(--px));
        border-radius: calc(8 * var(--px));
      }
      :host([row]) .texts {
        display: flex;
        flex: 1;
        flex-direction: column;
        min-width: 0;
        padding: 0;
      }
      :host([row]) progress-bar {
        margin: auto 0 calc(16 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) draw!: ShownDraw;
  @property({ type: Boolean, reflect: true }) row = false;

  private renderProgress(percent: number) {
    return html`
      ${this.row ? nothing : html`<span class="progress">揭晓进度：${percent}%</span>`}
      <progress-bar aria-label="揭晓进度" percent=${percent}></progress-bar>
    `;
  }

  override render() {
    const { id, issue, title, picture, value, percent } = this.draw;
    return html`<button @click=${() => openTryLuckDetail(id, issue)}>
      <cache-image src=${picture}></cache-image>
      ${percent >= SOON && !this.row ? html`<span class="mark">即将揭晓</span>` : nothing}
      <span class="texts">
        <span class="name">${title}</span>
        ${value ? html`<span class="value">价 值：￥${value}</span>` : nothing}
        <slot>${this.renderProgress(percent)}</slot>
      </span>
    </button>`;
  }
}
