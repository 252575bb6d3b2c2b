import type { ListPage } from '../../../framework/widgets/lists/PagedRows';
import type { BusPageDriver } from '../host/startBusPage';
import type { SearchActions, SearchRow, SearchView } from './SearchView';

/** What the drivers of all searches have in common. */
export abstract class SearchBizDriver<Row extends SearchRow> implements BusPageDriver, SearchActions<Row> {
  constructor(protected readonly view: SearchView<Row>) {
    view.actions = this;
  }

  abstract find(text: string, pageIndex: number): Promise<ListPage<Row> | undefined>;
  abstract choose(row: Row): void;

  onPageStart(): void {}

  onPagePause(): void {
    this.view.pause();
  }

  onPageResume(): void {
    this.view.resume();
  }
}
