import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import { type ArrivalWords, stationArrival } from './arrival';
import { type BusLine, lineKey } from './BusLine';
import './BusLineModule';
import type { BusLineModule } from './BusLineModule';

/** A line in one direction and how far its next bus is. */
export interface NextBus {
  line: BusLine;
  stationsAway: number;
}

/** A line that stops at a station, in one direction or both. */
export interface StationLine {
  directions: NextBus[];
  /** The one to show first. */
  direction: number;
}

/**
 * A line with a card for each direction, to be swiped sideways or turned with "换向". Fires "open-line",
 * "toggle-star" and, when the user has turned to another card, "show-direction"; each carries the BusLine.
 */
@customElement('bus-line-x-swipe-module')
export class BusLineXSwipeModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .cards {
      display: flex;
      overflow: auto hidden;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
      overscroll-behavior-x: contain;
    }
    .cards::-webkit-scrollbar {
      display: none;
    }
    bus-line-module {
      flex: 0 0 100%;
      min-width: 0;
      scroll-snap-align: start;
      scroll-snap-stop: always;
    }
  `;

  @property({ attribute: false }) directions: readonly NextBus[] = [];
  /** The direction to show; the first when the line has none like it. */
  @property({ type: Number }) direction = 0;
  @property({ attribute: false }) words: ArrivalWords = stationArrival;
  /** Keys of the favourite lines. */
  @property({ attribute: false }) favourites: ReadonlySet<string> = new Set();

  @query('.cards') private cards!: HTMLElement;

  private get shown(): number {
    return Math.max(
      0,
      this.directions.findIndex(({ line }) => line.direction === this.direction),
    );
  }

  protected override async updated(changed: PropertyValues<this>): Promise<void> {
    if (!changed.has('direction') && !changed.has('directions')) return;
    // Before it is drawn, a card has no height, and nothing scrolls to it.
    await (this.cards.lastElementChild as BusLineModule | null)?.updateComplete;
    if (this.shown !== this.cardInSight) this.cards.scrollLeft = this.shown * this.cards.clientWidth;
  }

  private get cardInSight(): number {
    return Math.round(this.cards.scrollLeft / this.cards.clientWidth);
  }

  private onScroll(): void {
    const line = this.directions[this.cardInSight]?.line;
    if (!line || line.direction === this.direction) return;
    this.direction = line.direction;
    this.tell('show-direction', line);
  }

  private turnRound(): void {
    const next = (this.cardInSight + 1) % this.directions.length;
    this.cards.scrollTo({ left: next * this.cards.clientWidth, behavior: 'smooth' });
  }

  private tell(event: string, line: BusLine): void {
    this.dispatchEvent(new CustomEvent(event, { detail: line }));
  }

  private readonly renderCard = ({ line, stationsAway }: NextBus) => html`<bus-line-module
    .line=${line}
    .stationsAway=${stationsAway}
    .words=${this.words}
    .starred=${this.favourites.has(lineKey(line))}
    .canTurn=${this.directions.length > 1}
    @turn-round=${this.turnRound}
    @open-line=${() => this.tell('open-line', line)}
    @toggle-star=${() => this.tell('toggle-star', line)}
  ></bus-line-module>`;

  override render() {
    return html`<div class="cards" @scroll=${this.onScroll}>
      ${repeat(this.directions, ({ line }) => line.direction, this.renderCard)}
    </div>`;
  }
}
