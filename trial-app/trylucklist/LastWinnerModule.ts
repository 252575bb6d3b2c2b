import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { DrawWinner } from '../../domain/trials/DrawWinner';
import { openTryLuckDetail } from '../../domain/trials/openTrialPages';
import '../../domain/trials/PersonRow';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/pictures/ZSlider';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

/** The last winners of all draws, one after the other. A tap opens what somebody has won. */
@customElement('last-winner-module')
export class LastWinnerModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
      }
      z-slider {
        /* With large letters the number takes a line of its own. */
        height: 7.7ch;
        margin: calc(20 * var(--px)) calc(30 * var(--px)) 0;
        border-radius: calc(12 * var(--px));
        background: var(--card);
      }
      button {
        width: 100%;
        height: 100%;
      }
      person-row {
        padding-top: 0;
        padding-bottom: 0;
      }
      cache-image {
        width: calc(80 * var(--px));
        height: calc(80 * var(--px));
        margin-left: calc(10 * var(--px));
        border-radius: calc(8 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) winners: readonly DrawWinner[] = [];

  override render() {
    if (!this.winners.length) return nothing;
    return html`<z-slider label="最新中奖" vertical loop interval="3000" indicator="none">
      ${this.winners.map(
        ({ id, issue, name, icon, luckyNumber, picture }) => html`<button
          @click=${() => openTryLuckDetail(id, issue)}
        >
          <person-row icon=${icon} name=${name}>
            幸运号码：${luckyNumber}
            <span slot="end">获得：<cache-image src=${picture}></cache-image></span>
          </person-row>
        </button>`,
      )}
    </z-slider>`;
  }
}
