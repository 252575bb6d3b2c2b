import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import { isPosition } from '../../domain/bus/host/isPosition';
import { homeArrival } from '../../domain/bus/lines/arrival';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import '../../domain/bus/lines/BusLineXSwipeModule';
import type { StationLine } from '../../domain/bus/lines/BusLineXSwipeModule';
import { placeIcon } from '../../framework/widgets/icons/icons';
import { OFFLINE } from '../../framework/widgets/lists/offlineText';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/lists/NoData';
import '../../framework/widgets/buttons/XTapButton';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import { distanceText, metresBetween, type Point } from './distance';
import type { Station } from './stations';

export interface Nearby {
  state: 'looking' | 'live' | 'offline' | 'gps-off' | 'no-position';
  /** The nearest first. */
  stations: Station[];
  /** Where the phone is. */
  place?: Point;
}

export interface CityBusActions {
  openStation(station: Station): void;
  openLine(line: BusLine, station: Station): void;
  rememberDirection(line: BusLine): void;
  toggleStar(line: BusLine): void;
  openGPSSetting(): void;
}

const WORDS: Record<Nearby['state'], string> = {
  looking: '',
  live: '',
  offline: OFFLINE,
  'gps-off': '定位未开启',
  'no-position': '暂时无法定位',
};

/** So many stations show their lines, the others only their names. */
const FULL_STATIONS = 3;

/** The stations nearby and the next bus of each of their lines. */
@customElement('city-bus-module')
export class CityBusModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      .head {
        display: flex;
        align-items: center;
        justify-content: space-between;
        height: calc(80 * var(--px));
        margin: calc(16 * var(--px)) calc(30 * var(--px)) 0;
      }
      .head + .card {
        margin-top: 0;
      }
      h2 {
        margin: 0;
      }
      .head x-tap-button {
        margin-right: calc(-28 * var(--px));
      }
      .full list-row {
        font-weight: 600;
      }
      .distance {
        font-size: calc(26 * var(--px));
        font-weight: normal;
      }
      bus-line-x-swipe-module {
        border-top: var(--hairline) solid var(--line);
      }
    `,
  ];

  @property({ attribute: false }) actions!: CityBusActions;
  @property({ attribute: false }) nearby!: Nearby;
  @property({ attribute: false }) favourites!: ReadonlySet<string>;

  private renderLine({ directions, direction }: StationLine, station: Station) {
    const { actions } = this;
    return html`<bus-line-x-swipe-module
      .directions=${directions}
      .direction=${direction}
      .words=${homeArrival}
      .favourites=${this.favourites}
      @open-line=${({ detail }: CustomEvent<BusLine>) => actions.openLine(detail, station)}
      @toggle-star=${({ detail }: CustomEvent<BusLine>) => actions.toggleStar(detail)}
      @show-direction=${({ detail }: CustomEvent<BusLine>) => actions.rememberDirection(detail)}
    ></bus-line-x-swipe-module>`;
  }

  private readonly renderName = (station: Station) => {
    const { place } = this.nearby;
    return html`<list-row
      arrow
      .icon=${placeIcon}
      label=${station.name}
      @click=${() => this.actions.openStation(station)}
    >
      <span class="distance">${place && isPosition(station) ? distanceText(metresBetween(place, station)) : ''}</span>
    </list-row>`;
  };

  private readonly renderStation = (station: Station) => html`<section class="card full">
    ${this.renderName(station)}
    ${repeat(
      station.lines,
      ({ directions }) => directions[0]!.line.id,
      (line) => this.renderLine(line, station),
    )}
  </section>`;

  private renderStations(stations: Station[]) {
    const others = stations.slice(FULL_STATIONS);
    return html`
      ${repeat(stations.slice(0, FULL_STATIONS), ({ id }) => id, this.renderStation)}
      ${others.length ? html`<section class="card">${others.map(this.renderName)}</section>` : nothing}
    `;
  }

  private renderNothing() {
    const { state } = this.nearby;
    if (state === 'looking') {
      return html`<section class="card"><list-row .icon=${placeIcon} label="正在查找附近车站…"></list-row></section>`;
    }
    return html`<no-data text=${WORDS[state] || '附近没有公交车站'}>
      ${state === 'gps-off' ? this.renderGPSButton('main') : nothing}
    </no-data>`;
  }

  private renderGPSButton(kind: XTapButton['kind']) {
    return html`<x-tap-button small kind=${kind} @click=${() => this.actions.openGPSSetting()}>
      开启定位
    </x-tap-button>`;
  }

  private renderState() {
    const { state } = this.nearby;
    if (state === 'gps-off') return this.renderGPSButton('text');
    return html`<span class="third" role="status">${WORDS[state]}</span>`;
  }

  override render() {
    const { stations } = this.nearby;
    return html`
      <div class="head">
        <h2>附近车站</h2>
        ${stations.length ? this.renderState() : nothing}
      </div>
      ${stations.length ? this.renderStations(stations) : this.renderNothing()}
    `;
  }
}
