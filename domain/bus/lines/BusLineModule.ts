import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { StopsAway } from '../../../contract/bus';
import '../../../framework/widgets/buttons/KQStarButton';
import '../../../framework/widgets/icons/IconFont';
import { swapIcon } from '../../../framework/widgets/icons/icons';
import { citySkin } from '../../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../../framework/widgets/styles/tapStyles';
import { type ArrivalWords, arrival, stationArrival } from './arrival';
import type { BusLine } from './BusLine';
import { lineName } from './lineName';

/**
 * One direction of a line: its name, its way, its next bus and its star. A tap fires "open-line", a tap on the
 * star "toggle-star", and one on "换向" "turn-round".
 */
@customElement('bus-line-module')
export class BusLineModule extends LitElement {
  static override styles = [
    citySkin,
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
      .name {
        font-size: calc(34 * var(--px));
        font-weight: 500;
      }
      /* A short name stays whole beside a long one. */
      .way {
        display: grid;
        grid-template-columns: minmax(0, auto) auto minmax(0, auto);
        justify-content: flex-start;
        gap: 0.3em;
        margin-top: calc(4 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .next {
        flex: none;
        font-size: calc(26 * var(--px));
        color: var(--dark-blue);
      }
      .next.far,
      .next.unknown {
        color: var(--text-second);
      }
      b {
        margin-right: calc(4 * var(--px));
        font-size: calc(48 * var(--px));
        font-weight: 500;
        line-height: 1;
        color: var(--dark-blue);
      }
      .turn {
        display: grid;
        flex: none;
        place-content: center;
        justify-items: center;
        width: calc(80 * var(--px));
        height: calc(100 * var(--px));
        font-size: calc(20 * var(--px));
        color: var(--text-second);
      }
      .turn icon-font {
        font-size: calc(36 * var(--px));
      }
      kq-star-button {
        margin-right: calc(10 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) line!: BusLine;
  /** Where the next bus is, as the server says it. */
  @property({ type: Number }) stationsAway: number = StopsAway.unknown;
  @property({ attribute: false }) words: ArrivalWords = stationArrival;
  @property({ type: Boolean }) starred = false;
  /** Another card shows the way back. */
  @property({ type: Boolean }) canTurn = false;

  private renderNextBus() {
    const { stations, text } = arrival(this.stationsAway, this.words);
    if (stations !== undefined) return html`<span class="next far"><b>${stations}</b>${text}</span>`;
    const isKnown = this.stationsAway === StopsAway.entering || this.stationsAway === StopsAway.here;
    return html`<span class="next ${isKnown ? '' : 'unknown'}">${text}</span>`;
  }

  private renderTurn() {
    const turn = () => this.dispatchEvent(new CustomEvent('turn-round'));
    return html`<button class="turn" aria-label="${lineName(this.line.name)}换向" @click=${turn}>
      <icon-font .icon=${swapIcon}></icon-font>换向
    </button>`;
  }

  override render() {
    const { line } = this;
    return html`
      <button class="line" @click=${() => this.dispatchEvent(new CustomEvent('open-line'))}>
        <span class="texts">
          <div class="name cut">${lineName(line.name)}</div>
          <div class="way"><span class="cut">${line.from}</span> - <span class="cut">${line.to}</span></div>
        </span>
        ${this.renderNextBus()}
      </button>
      ${this.canTurn ? this.renderTurn() : nothing}
      <kq-star-button
        label="收藏${lineName(line.name)}"
        .on=${this.starred}
        @click=${() => this.dispatchEvent(new CustomEvent('toggle-star'))}
      ></kq-star-button>
    `;
  }
}
