import { css, html, LitElement, nothing, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import { cityIsAmong } from '../../framework/runtime/globals';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/icons/IconFont';
import { busIcon, placeIcon } from '../../framework/widgets/icons/icons';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { BusMarker } from './busMarkers';
import type { LineStop } from './LineInfo';

/** The name as it stands when it is written from top to bottom. */
const uprightName = (name: string): string => name.replace(/[（(]/, '︵').replace(/[)）]/, '︶');

/** The stations of a line side by side, with the buses above them. A tap on a station fires "choose-station". */
@customElement('station-strip')
export class StationStrip extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      :host {
        overflow-x: auto;
        overscroll-behavior-x: contain;
        scrollbar-width: none;
        background: var(--card);
      }
      :host::-webkit-scrollbar {
        display: none;
      }
      .line {
        /* A short line fills the screen. */
        --column: max(88 * var(--px), 750 * var(--px) / var(--stations));
        position: relative;
        display: flex;
        width: max-content;
        min-width: 100%;
        padding-top: calc(92 * var(--px));
      }
      :host([inert]) .line {
        opacity: 0.4;
        pointer-events: none;
        /* What is quickly here does not flicker. */
        transition: opacity 0.2s 0.3s;
      }
      .station {
        position: relative;
        display: flex;
        flex: none;
        flex-direction: column;
        align-items: center;
        width: var(--column);
        padding-bottom: calc(24 * var(--px));
        font-size: calc(28 * var(--px));
      }
      /* The street between two stations. */
      .station:not(:last-of-type)::before {
        content: "";
        position: absolute;
        top: calc(16 * var(--px));
        left: 50%;
        width: 100%;
        height: calc(6 * var(--px));
        background: var(--blue);
        opacity: 0.25;
      }
      .dot {
        position: relative;
        display: flex;
        align-items: center;
        justify-content: center;
        height: calc(38 * var(--px));
      }
      .dot::before {
        content: "";
        box-sizing: border-box;
        width: calc(20 * var(--px));
        height: calc(20 * var(--px));
        border: calc(4 * var(--px)) solid var(--blue);
        border-radius: 50%;
        background: var(--card);
      }
      .number {
        margin: calc(8 * var(--px)) 0;
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
      .name {
        /* Some browsers take a column as wide as its text is long. */
        width: max-content;
        max-height: 12em;
        writing-mode: vertical-rl;
        text-orientation: upright;
        line-height: 1.2;
      }
      .here,
      .here .number {
        font-weight: 600;
        color: var(--dark-blue);
      }
      .here .dot::before {
        display: none;
      }
      .here icon-font {
        font-size: calc(44 * var(--px));
        background: var(--card);
      }
      .bus {
        --bus: var(--orange);
        position: absolute;
        z-index: 1;
        top: calc(16 * var(--px));
        left: calc(var(--column) / 2);
        width: 0;
        transform: translateX(calc(var(--column) * var(--place) / 2));
        transition: transform 1s;
      }
      .bus.gone {
        --bus: var(--sign-off);
        z-index: 0;
      }
      .bus span {
        position: absolute;
        left: calc(-28 * var(--px));
        display: flex;
        align-items: center;
        justify-content: center;
        width: calc(56 * var(--px));
        height: calc(56 * var(--px));
        border-radius: calc(16 * var(--px));
        color: #fff;
        background: var(--bus);
      }
      .bus span::after {
        content: "";
        position: absolute;
        top: 100%;
        border: calc(8 * var(--px)) solid transparent;
        border-top-color: var(--bus);
        border-bottom: none;
      }
      .bus small {
        position: absolute;
        z-index: 1;
        top: calc(-12 * var(--px));
        left: calc(10 * var(--px));
        padding: 0 calc(6 * var(--px));
        border-radius: calc(14 * var(--px));
        white-space: nowrap;
        font-size: calc(20 * var(--px));
        color: #fff;
        background: var(--dark-red);
      }
    `,
  ];

  @property({ attribute: false }) stops: readonly LineStop[] = [];
  @property({ attribute: false }) markers: readonly BusMarker[] = [];
  /** The station from which the buses are counted. */
  @property() stationId = '';
  /** Brings that station into the middle, and another one that takes its place, until the user looks elsewhere. */
  @property({ attribute: false }) followsStation = true;

  /** Index of that station; -1 while there is none. */
  private get here(): number {
    return this.stops.findIndex(({ id }) => id === this.stationId);
  }

  override updated(changed: PropertyValues<this>): void {
    const { here } = this;
    if (!this.followsStation || here < 0) return;
    if (!changed.has('stationId') && !changed.has('stops') && !changed.has('followsStation')) return;
    const station = this.renderRoot.querySelectorAll<HTMLElement>('.station')[here]!;
    const fitting = Math.floor(this.clientWidth / station.offsetWidth);
    this.scrollTo({ left: (here - Math.round(fitting / 2)) * station.offsetWidth, behavior: 'smooth' });
  }

  private readonly stay = () => {
    this.followsStation = false;
  };

  private choose(stop: LineStop): void {
    this.dispatchEvent(new CustomEvent('choose-station', { detail: stop }));
  }

  private readonly renderStation = (stop: LineStop, index: number) => {
    const isHere = stop.id === this.stationId;
    return html`<button
      class="station ${isHere ? 'here' : ''}"
      aria-label="第${index + 1}站 ${stop.name}"
      aria-pressed=${isHere}
      @click=${() => this.choose(stop)}
    >
      <span class="dot">${isHere ? html`<icon-font .icon=${placeIcon}></icon-font>` : nothing}</span>
      <span class="number">${index + 1}</span>
      <span class="name cut">${uprightName(stop.name)}</span>
    </button>`;
  };

  private renderMarker({ place, count }: BusMarker, isLastBus: boolean) {
    const stop = this.stops[Math.floor(place / 2)]?.name;
    // A loop comes back to where it begins.
    const isComing = this.stops.some(({ id }, index) => id === this.stationId && place <= 2 * index);
    const isGone = this.here >= 0 && !isComing;
    return html`<div class="bus ${isGone ? 'gone' : ''}" style="--place: ${place}">
      <span role="img" aria-label="${count}辆车${place % 2 ? `已过${stop}` : `在${stop}`}">
        <icon-font .icon=${busIcon}></icon-font>
      </span>
      ${isLastBus || count > 1 ? html`<small>${isLastBus ? '末班' : `${count}辆`}</small>` : nothing}
    </div>`;
  }

  override render() {
    // Only the first of them on the way is marked.
    const lastBus = cityIsAmong('citiesWithLastBus')
      ? this.markers.filter(({ isLastBus }) => isLastBus).pop()
      : undefined;
    return html`<div
      class="line"
      style="--stations: ${this.stops.length}"
      @pointerdown=${this.stay}
      @focusin=${this.stay}
    >
      ${this.stops.map(this.renderStation)}
      ${repeat(
        this.markers,
        ({ key }) => key,
        (marker) => this.renderMarker(marker, marker === lastBus),
      )}
    </div>`;
  }
}
