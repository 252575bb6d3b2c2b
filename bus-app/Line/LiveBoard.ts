import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { appear } from '../../framework/widgets/styles/appear';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/icons/IconFont';
import { placeIcon, timeIcon } from '../../framework/widgets/icons/icons';
import type { NextBus } from './nextBuses';

/** When the next buses come, to be read from an arm's length. */
@customElement('live-board')
export class LiveBoard extends LitElement {
  static override styles = [
    citySkin,
    appear,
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
      .from .waiting {
        flex: 1 0 auto;
        text-align: right;
        color: var(--text-second);
      }
      .buses {
        display: grid;
        grid-template-columns: 5fr 4fr 4fr;
        height: calc(136 * var(--px));
      }
      .bus {
        white-space: nowrap;
        font-size: calc(26 * var(--px));
        line-height: 0;
        color: var(--text-second);
      }
      /* Numbers and words of all sizes stand at one height. */
      .bus::before {
        content: "";
        display: inline-block;
        height: calc(84 * var(--px));
      }
      b {
        margin-right: calc(6 * var(--px));
        font-size: calc(56 * var(--px));
        font-weight: 500;
        color: var(--text);
      }
      b.words {
        font-size: calc(32 * var(--px));
      }
      :first-child > b {
        font-size: calc(88 * var(--px));
        color: var(--dark-blue);
      }
      :first-child > b.words {
        font-size: calc(48 * var(--px));
      }
      .metres {
        margin-top: calc(10 * var(--px));
        font-size: calc(24 * var(--px));
        line-height: 1.4;
        color: var(--text-second);
      }
      .none {
        align-self: center;
        display: flex;
        align-items: center;
        gap: calc(12 * var(--px));
        white-space: nowrap;
        color: var(--text-second);
      }
      .none:only-child {
        grid-column: 1 / 4;
        font-size: calc(36 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) buses: readonly NextBus[] = [];
  /** Where the user waits. */
  @property() station = '';
  /** What the user waits for, or why nothing new comes. */
  @property() waiting = '';

  private readonly renderBus = ({ stations, text, metres, isWaiting }: NextBus) => {
    if (isWaiting) {
      return html`<div class="none"><icon-font .icon=${timeIcon}></icon-font>${text}</div>`;
    }
    const next =
      stations === undefined ? html`<b class="words">${text}</b>` : html`<b>${stations}</b>${text}`;
    return html`<div class="bus">${next}${metres ? html`<div class="metres">约${metres}m</div>` : nothing}</div>`;
  };

  override render() {
    const { buses, station, waiting } = this;
    return html`
      <p class="from">
        ${station && html`<icon-font .icon=${placeIcon}></icon-font><span class="cut">${station}</span>`}
        ${buses.length ? html`<span class="waiting" role="status">${waiting}</span>` : nothing}
      </p>
      <div class="buses">
        ${buses.length ? buses.map(this.renderBus) : html`<span class="none appear" role="status">${waiting}</span>`}
      </div>
    `;
  }
}
