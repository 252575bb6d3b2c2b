import { type PageOptions, startPage } from '../../server/startPage';
import { ListPage, listDriver } from './startListPage';

interface DetailPageOptions<Item> extends Omit<PageOptions, 'view' | 'driver'> {
  /** Asks for what is shown: undefined when that failed, null when there is nothing. */
  load: () => Promise<Item | undefined | null>;
  /** Draws it. Each outer element is a card. */
  show: (item: Item) => unknown;
  /** What the page says when there is nothing. */
  empty?: string;
}

/** Starts a page that shows one thing in full, and asks anew when the page is seen again. */
export function startDetailPage<Item>({ load, show, empty, ...page }: DetailPageOptions<Item>): void {
  const view = new ListPage<Item>();
  view.look = 'cards';
  view.empty = empty ?? view.empty;
  view.row = show;
  view.loadPage = async () => {
    const item = await load();
    return item === undefined ? undefined : { items: item === null ? [] : [item] };
  };
  startPage({ ...page, view, driver: listDriver(view, true) });
}
