import type { ApiCall, ListBody, PageParameters } from '../../../contract/ApiCall';
import { type BizDriver, type PageOptions, startPage } from '../../page/startPage';
import { withValues } from '../../runtime/withValues';
import { postPage } from '../../server/postPage';
import type { Sent } from '../../server/sent';
import type { PageProvider } from './PagedRows';
import type { SPullPanel } from './SPullPanel';
import { ListPage, type ListTab, listDriver } from './startListPage';

/** A tab with a list of its own kind. */
interface OwnList extends ListTab {
  load: PageProvider<unknown>;
  row: (item: unknown, list: SPullPanel<unknown>, previous: unknown) => unknown;
}

interface OwnListOptions<Own extends object, Entry, Item> extends ListTab {
  call: ApiCall<Own & PageParameters, ListBody<Entry>>;
  own: Own;
  read: (entry: Sent<Entry>) => Item;
  row: (item: Item, list: SPullPanel<Item>, previous: Item | undefined) => unknown;
  pageSize?: number;
}

export const ownList = <Own extends object, Entry, Item>({
  call,
  own,
  read,
  row,
  pageSize,
  ...tab
}: OwnListOptions<Own, Entry, Item>): OwnList => ({
  ...tab,
  load: (pageIndex, quiet) => postPage(call, own, pageIndex, read, pageSize, quiet),
  row: row as OwnList['row'],
});

interface TabsPageOptions extends Omit<PageOptions, 'view' | 'driver'>, Pick<BizDriver, 'onMenuSelect'> {
  tabs: readonly OwnList[];
  /** The tab that is open at the start. */
  selected?: number;
  /** What the page does before its first list comes. */
  begin?: () => void;
}

/** Starts a page of what one owns, with a list of another kind behind each tab. */
export function startTabsPage({ tabs, selected = 0, begin, onMenuSelect, ...page }: TabsPageOptions): void {
  const view = new ListPage<unknown>();
  const shown = () => tabs[view.selected]!;
  withValues(view, {
    look: 'cards',
    tabs,
    selected,
    loadPage: (pageIndex: number, quiet: boolean) => shown().load(pageIndex, quiet),
    row: (item: unknown, previous: unknown) => shown().row(item, view.list, previous),
  });
  startPage({ ...page, view, driver: { ...listDriver(view, true, begin), onMenuSelect } });
}
