import { type PageOptions, startPage } from '../../page/startPage';
import type { Recommended } from './SeperatePullPanel';
import { type Below, ListPage, listDriver } from './startListPage';

interface DetailPageOptions<Item> extends Omit<PageOptions, 'view' | 'driver'> {
  /** Asks for what is shown: undefined when that failed, null when there is nothing. Quietly after what the user did. */
  load: (quiet: boolean) => Promise<Item | undefined | null>;
  /** Draws it. Each outer element is a card. */
  show: (item: Item) => unknown;
  /** What the page says when there is nothing. */
  empty?: string;
  /** What stands above it, such as a title bar. */
  above?: unknown;
  /** What stands at the end, such as a bottom bar. */
  below?: Below<Item>;
  /** Goods that follow it. */
  recommended?: Recommended<unknown>;
  /** False where no other page changes what is shown. */
  refreshOnResume?: boolean;
  /** The user tapped an item on the right side of the phone's title bar. */
  onMenuSelect?: () => void;
}

/** Starts a page that shows one thing in full, and asks anew when the page is seen again. */
export function startDetailPage<Item>(options: DetailPageOptions<Item>): ListPage<Item> {
  const {
    load,
    show,
    empty,
    above,
    below,
    recommended,
    refreshOnResume = true,
    onMenuSelect,
    ...page
  } = options;
  const view = new ListPage<Item>();
  view.look = 'cards';
  view.empty = empty ?? view.empty;
  view.above = above;
  view.below = below;
  view.recommended = recommended;
  view.row = show;
  view.loadPage = async (_, quiet) => {
    const item = await load(quiet);
    return item === undefined ? undefined : { items: item === null ? [] : [item] };
  };
  startPage({
    ...page,
    view,
    driver: { ...listDriver(view, refreshOnResume), onMenuSelect },
  });
  return view;
}
