import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import '../../domain/bus/lines/BusLineXSwipeModule';
import type { StationLine } from '../../domain/bus/lines/BusLineXSwipeModule';
import { lineRows } from '../../domain/bus/lines/lineRows';
import { searchIcon } from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/icons/IconFont';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import { searchField } from '../../framework/widgets/styles/searchField';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

export interface StationActions {
  loadLines: PageProvider<StationLine>;
  chooseDestination(): void;
  openLine(line: BusLine): void;
  toggleStar(line: BusLine): void;
  showDirection(line: BusLine): void;
}

/** The lines that stop at a station, each with its next bus. */
@customElement('station-view')
export class StationView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    lineRows,
    searchField,
    css`
      header {
        padding: 0 calc(30 * var(--px));
        background: var(--card);
      }
    `,
  ];

  actions!: StationActions;

  /** Keys of the favourite lines. */
  @property({ attribute: false }) favourites: ReadonlySet<string> = new Set();

  @query('s-pull-panel') readonly lines!: SPullPanel<StationLine>;

  override updated(changed: PropertyValues<this>): void {
    if (changed.has('favourites')) this.lines.redrawRows();
  }

  /** The copy is drawn anew when its buses have been forgotten. */
  private readonly row = ({ directions, direction }: StationLine) => html`<bus-line-x-swipe-module
    .directions=${[...directions]}
    .direction=${direction}
    .favourites=${this.favourites}
    @open-line=${({ detail }: CustomEvent<BusLine>) => this.actions.openLine(detail)}
    @toggle-star=${({ detail }: CustomEvent<BusLine>) => this.actions.toggleStar(detail)}
    @show-direction=${({ detail }: CustomEvent<BusLine>) => this.actions.showDirection(detail)}
  ></bus-line-x-swipe-module>`;

  override render() {
    return html`
      <header>
        <button class="search-field" @click=${() => this.actions.chooseDestination()}>
          <icon-font .icon=${searchIcon}></icon-font>请输入目的站
        </button>
      </header>
      <s-pull-panel
        persistent
        emptyText="对不起，没有您想要的结果"
        .pageProvider=${this.actions.loadLines}
        .row=${this.row}
      ></s-pull-panel>
    `;
  }
}
