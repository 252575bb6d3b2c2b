import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import '../../framework/widgets/bars/BottomBar';
import {
  cardIcon,
  editIcon,
  noticeIcon,
  placeIcon,
  refreshIcon,
  rightArrowIcon,
  starIcon,
} from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { BusMarker } from './busMarkers';
import type { LineInfo, LineNotice, LineStop } from './LineInfo';
import './LineWay';
import './LiveBoard';
import type { NextBus } from './nextBuses';
import './StationStrip';
import type { StationStrip } from './StationStrip';

export interface LineActions {
  swapDirection(): void;
  chooseStation(station: LineStop): void;
  reportError(): void;
  openStation(): void;
  toggleStar(): void;
  refresh(): void;
  openCard(): void;
  openNotice(notice: LineNotice): void;
}

interface ActionState {
  /** For one that switches something. */
  on?: boolean;
  disabled?: boolean;
}

/** A line in one direction: when the next bus comes, and where the buses are. Its content stands at the end. */
@customElement('line-view')
export class LineView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      :host {
        display: flex;
        flex-direction: column;
        min-height: 100vh;
      }
      .notice {
        display: flex;
        align-items: center;
        gap: calc(14 * var(--px));
        min-height: calc(80 * var(--px));
        padding: 0 calc(30 * var(--px));
        font-size: calc(26 * var(--px));
        background: var(--pale-orange);
      }
      .notice .cut {
        flex: 1;
      }
      .notice icon-font {
        font-size: calc(32 * var(--px));
      }

      live-board {
        margin-bottom: calc(20 * var(--px));
      }

      .empty {
        flex: 1;
        display: grid;
        place-items: center;
        color: var(--text-second);
      }

      .action {
        flex: 1;
        display: flex;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        min-height: calc(90 * var(--px));
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
      .action:disabled {
        opacity: 0.4;
        /* What is quickly here does not flicker. */
        transition: opacity 0.2s 0.3s;
      }
      .action icon-font {
        font-size: calc(42 * var(--px));
      }
      .action icon-font[on] {
        color: var(--star);
      }
    `,
  ];

  actions!: LineActions;

  @property({ attribute: false }) info?: LineInfo;
  /** What the user waits for, or why nothing new comes. */
  @property() waiting = '';
  /** The way back is asked for; what stands on the screen is still of the way there. */
  @property({ type: Boolean }) turning = false;
  @property({ attribute: false }) notice?: LineNotice;
  @property({ attribute: false }) nextBuses: readonly NextBus[] = [];
  @property({ attribute: false }) markers: readonly BusMarker[] = [];
  /** The station from which the buses are counted. */
  @property({ attribute: false }) station?: LineStop;
  @property({ type: Boolean }) starred = false;

  @query('station-strip') private strip?: StationStrip;

  /** Brings the station into sight, as soon as it is known. */
  centreStation(): void {
    if (this.strip) this.strip.followsStation = true;
  }

  private renderNotice(notice: LineNotice) {
    return html`<button class="notice" @click=${() => this.actions.openNotice(notice)}>
      <icon-font .icon=${noticeIcon}></icon-font>
      <span class="cut">${notice.title}</span>
      <icon-font .icon=${rightArrowIcon}></icon-font>
    </button>`;
  }

  private renderAction(
    name: string,
    icon: IconNode,
    act: () => void,
    { on, disabled = false }: ActionState = {},
  ) {
    return html`<button class="action" ?disabled=${disabled} aria-pressed=${on ?? nothing} @click=${act}>
      <icon-font .icon=${icon} ?on=${on}></icon-font>${name}
    </button>`;
  }

  private renderLine(info: LineInfo) {
    return html`
      <line-way
        .info=${info}
        ?turning=${this.turning}
        @turn-round=${() => this.actions.swapDirection()}
      ></line-way>
      ${this.notice ? this.renderNotice(this.notice) : nothing}
      <live-board
        .buses=${this.nextBuses}
        station=${this.station?.name ?? ''}
        waiting=${this.waiting}
      ></live-board>
      <station-strip
        ?inert=${this.turning}
        .stops=${info.stops}
        .markers=${this.markers}
        .stationId=${this.station?.id ?? ''}
        @choose-station=${({ detail }: CustomEvent<LineStop>) => this.actions.chooseStation(detail)}
      ></station-strip>
      <slot></slot>
    `;
  }

  override render() {
    const { info, actions } = this;
    const disabled = !info || this.turning;
    return html`
      ${info ? this.renderLine(info) : html`<p class="empty" role="status">${this.waiting}</p>`}
      <bottom-bar>
        ${this.renderAction('纠错', editIcon, () => actions.reportError(), { disabled })}
        ${this.renderAction('同站线路', placeIcon, () => actions.openStation(), { disabled })}
        ${this.renderAction('收藏', starIcon, () => actions.toggleStar(), { disabled, on: this.starred })}
        ${this.renderAction('刷新', refreshIcon, () => actions.refresh())}
        ${this.renderAction('云卡', cardIcon, () => actions.openCard())}
      </bottom-bar>
    `;
  }
}
