import { html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import type { ArrivalWords } from '../../domain/bus/lines/arrival';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import '../../domain/bus/lines/BusLineModule';
import { lineRows } from '../../domain/bus/lines/lineRows';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';

export interface CollectionActions {
  loadLines: PageProvider<BusLine>;
  openLine(line: BusLine): void;
  removeLine(line: BusLine): void;
}

/** Only the line's own page knows where its buses are. */
const noArrival: ArrivalWords = { negative: '' };

/** The favourite lines. */
@customElement('collection-view')
export class CollectionView extends LitElement {
  static override styles = [citySkin, lineRows];

  actions!: CollectionActions;

  @query('s-pull-panel') readonly lines!: SPullPanel<BusLine>;

  private readonly row = (line: BusLine) => html`<bus-line-module
    starred
    .line=${line}
    .words=${noArrival}
    @open-line=${() => this.actions.openLine(line)}
    @toggle-star=${() => this.actions.removeLine(line)}
  ></bus-line-module>`;

  override render() {
    return html`<s-pull-panel
      emptyText="暂无线路收藏"
      .pageProvider=${this.actions.loadLines}
      .row=${this.row}
    ></s-pull-panel>`;
  }
}
