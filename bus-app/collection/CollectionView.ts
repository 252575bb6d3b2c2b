import { html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import type { ArrivalWords } from '../../framework/bus/arrival';
import type { BusLine } from '../../framework/bus/BusLine';
import '../../framework/bus/BusLineModule';
import { citySkin } from '../../framework/widgets/citySkin';
import type { PageProvider } from '../../framework/widgets/PagedRows';
import { lineRows } from '../lineRows';
import '../../framework/widgets/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/SPullPanel';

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
