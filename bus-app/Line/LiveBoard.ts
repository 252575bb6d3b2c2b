import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/citySkin';
import '../../framework/widgets/IconFont';
import { placeIcon, timeIcon } from '../../framework/widgets/icons';
import type { NextBus } from './nextBuses';

/** When the next buses come, to be read from an arm's length. */
@customElement('live-board')
export class LiveBoard extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        border-top: var(--hairline) solid var(--line);
        background: var(--card);
      }
      .from {
        display: flex;
        align-items: center;
        gap: calc(8 * var(--px));
        height: calc(40 * var(--px));
        font-size: calc(26 * var(--px));
        color: var(--text-second);
      }
      .from icon-font {
        font-size: calc(30 * var(--px));
        color: var(--blue);
      }
      .waiting {
        flex: 1 0 auto;
        text-align: right;
        color: var(--text-third);
      }
      .buses {
        display: grid;
        grid-template-columns: 5fr 4fr 4fr;
        align-items: end;
        height: calc(136 * var(--px));
      }
      .bus {
        min-width: 0;
        white-space: nowrap;
        font-size: calc(26 * var(--px));
        color: var(--text-second);
      }
      b {
        margin-right: calc(6 * var(--px));
        font-size: calc(56 * var(--px));
        font-weight: 500;
        line-height: 1.1;
        color: var(--text);
      }
      .words {
        font-size: calc(32 * var(--px));
        line-height: 1.9;
        color: var(--text);
      }
      :first-child > b {
        font-size: calc(88 * var(--px));
        line-height: 1;
        color: var(--blue);
      }
      :first-child > .words {
        font-size: calc(44 * var(--px));
        font-weight: 500;
        line-height: 1.6;
        color: var(--warning);
      }
      .metres {
        min-height: 1.4em;
        font-size: calc(24 * var(--px));
        color: var(--text-third);
      }
      .none {
        grid-column: 1 / 4;
        align-self: center;
        display: flex;
        align-items: center;
        gap: calc(12 * var(--px));
        font-size: calc(36 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) buses: readonly NextBus[] = [];
  /** Where the user waits. */
  @property() station = '';
  /** What is under way, in words. */
  @property() waiting = '';

  private readonly renderBus = ({ stations, text, metres, isWaiting }: NextBus) => {
    if (isWaiting) {
      return html`<div class="bus none"><icon-font .icon=${timeIcon}></icon-font>${text}</div>`;
    }
    return html`<div class="bus">
      ${stations === undefined ? html`<div class="words">${text}</div>` : html`<b>${stations}</b>${text}`}
      <div class="metres">${metres ? `约${metres}m` : nothing}</div>
    </div>`;
  };

  override render() {
    return html`
      <p class="from">
        ${this.station && html`<icon-font .icon=${placeIcon}></icon-font><span class="cut">${this.station}</span>`}
        <span class="waiting" role="status">${this.waiting}</span>
      </p>
      <div class="buses">${this.buses.map(this.renderBus)}</div>
    `;
  }
}
