import type { BizDriver } from '../../../framework/page/startPage';
import type { FetchedPage } from '../../../framework/widgets/lists/PagedRows';
import type { SearchActions, SearchRow, SearchView } from './SearchView';

/** What the drivers of all searches have in common. */
export abstract class SearchBizDriver<Row extends SearchRow> implements BizDriver, SearchActions<Row> {
  constructor(protected readonly view: SearchView<Row>) {
    view.actions = this;
  }

  abstract find(text: string, pageIndex: number, quiet: boolean): Promise<FetchedPage<Row> | undefined>;
  abstract choose(row: Row): void;

  onPageResume(): void {
    this.view.resume();
  }
}
