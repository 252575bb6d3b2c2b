import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { DrawRecord } from './DrawRecord';
import './TrySkuCell';

/** A draw that is over, with the user's tries and what came of them. A tap opens it. */
@customElement('finish-record-cell')
export class FinishRecordCell extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .line {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      column-gap: calc(20 * var(--px));
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
    .won {
      color: var(--dark-blue);
    }
  `;

  @property({ attribute: false }) record!: DrawRecord;

  override render() {
    const { issue, tries, hasWon } = this.record;
    return html`<try-sku-cell row .draw=${this.record}>
      <span class="line"><span>期号 ${issue}</span><span>已揭晓</span></span>
      <span class="line">
        <span>我参与 : ${tries} 人次</span>
        ${hasWon ? html`<strong class="won">中奖了</strong>` : html`<span>未中奖</span>`}
      </span>
    </try-sku-cell>`;
  }
}
