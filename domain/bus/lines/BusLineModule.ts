import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../../framework/widgets/buttons/KQStarButton';
import { tapStyles } from '../../../framework/widgets/styles/tapStyles';
import { type ArrivalWords, arrival, stationArrival } from './arrival';
import type { BusLine } from './BusLine';
import { lineName } from './lineName';

/**
 * One direction of a line: its name, its way, its next bus and its star. A tap fires "open-line", a tap on the
 * star "toggle-star".
 */
@customElement('bus-line-module')
export class BusLineModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: flex;
        align-items: center;
        background: var(--card);
      }
      .line {
        flex: 1;
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        min-width: 0;
        min-height: calc(132 * var(--px));
        padding-left: calc(30 * var(--px));
      }
      .texts {
        flex: 1;
        min-width: 0;
      }
      .name,
      .way {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      .name {
        font-size: calc(34 * var(--px));
        font-weight: 500;
      }
      .way {
        margin-top: calc(4 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-third);
      }
      .next {
        flex: none;
        font-size: calc(26 * var(--px));
        color: var(--blue);
      }
      .next.far {
        color: var(--text-second);
      }
      .next.unknown {
        color: var(--text-third);
      }
      b {
        margin-right: calc(4 * var(--px));
        font-size: calc(48 * var(--px));
        font-weight: 500;
        line-height: 1;
        color: var(--blue);
      }
      kq-star-button {
        margin-right: calc(10 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) line!: BusLine;
  /** Where the next bus is, as the server says it. */
  @property({ type: Number }) stationsAway = -1;
  @property({ attribute: false }) words: ArrivalWords = stationArrival;
  @property({ type: Boolean }) starred = false;

  private renderNextBus() {
    const { stations, text } = arrival(this.stationsAway, this.words);
    if (stations !== undefined) return html`<span class="next far"><b>${stations}</b>${text}</span>`;
    const isKnown = this.stationsAway === 0 || this.stationsAway === -99;
    return html`<span class="next ${isKnown ? '' : 'unknown'}">${text}</span>`;
  }

  override render() {
    const { line } = this;
    return html`
      <button class="line" @click=${() => this.dispatchEvent(new CustomEvent('open-line'))}>
        <span class="texts">
          <div class="name">${lineName(line.name)}</div>
          <div class="way">${line.from} - ${line.to}</div>
        </span>
        ${this.renderNextBus()}
      </button>
      <kq-star-button
        label="收藏${lineName(line.name)}"
        .on=${this.starred}
        @click=${() => this.dispatchEvent(new CustomEvent('toggle-star'))}
      ></kq-star-button>
    `;
  }
}
