import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { DrawWinner } from '../../domain/trials/DrawWinner';
import { openTryLuckDetail } from '../../domain/trials/openTrialPages';
import '../../domain/trials/PersonRow';
import '../../framework/widgets/buttons/XTapFlowPanel';
import { announcedText } from './announcedText';

/** An issue that is over, and who has won it. A tap opens it. */
@customElement('win-record-cell')
export class WinRecordCell extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .head {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      column-gap: calc(20 * var(--px));
      padding: calc(20 * var(--px)) calc(30 * var(--px)) 0;
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
    .line {
      display: block;
    }
  `;

  @property({ attribute: false }) winner!: DrawWinner;

  override render() {
    const { id, issue, name, icon, luckyNumber, time, tries } = this.winner;
    return html`<x-tap-flow-panel @click=${() => openTryLuckDetail(id, issue)}>
      <span class="head"><span>${issue}期</span><span>${announcedText(time)} 揭晓</span></span>
      <person-row icon=${icon} name="获奖者：${name}">
        <span class="line">幸运号码：${luckyNumber}</span>
        <span class="line">本期参与人次：${tries}人次</span>
      </person-row>
    </x-tap-flow-panel>`;
  }
}
