import { css, html, LitElement, nothing, type TemplateResult } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { ApiCall, ListBody, PageIndex } from '../../../contract/ApiCall';
import { loadWhenSeen } from '../../page/loadWhenSeen';
import { onPullDown } from '../../page/pullDown';
import { type BizDriver, type PageOptions, startPage } from '../../page/startPage';
import { onSeenAgain } from '../../runtime/visit';
import { withValues } from '../../runtime/withValues';
import { HTTPException, isLoginRefusal } from '../../server/failures';
import type { CallOptions } from '../../server/post';
import { postPage } from '../../server/postPage';
import type { Sent } from '../../server/sent';
import '../bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../bars/MyTabBar';
import { citySkin } from '../styles/citySkin';
import { groupStyles } from './groupStyles';
import type { PageProvider } from './PagedRows';
import './SeperatePullPanel';
import type { Recommended, SeperatePullPanel } from './SeperatePullPanel';
import type { SPullPanel } from './SPullPanel';

/** What stands at the end of the page, such as a bottom bar. It may depend on the items that are shown. */
export type Below<Item> = TemplateResult | ((items: readonly Item[]) => unknown);

/** A tab above a list, and what only its list has. */
export interface ListTab {
  title: string;
  empty?: unknown;
  below?: TemplateResult;
}

interface ListPageOptions<Own extends object, Entry, Item>
  extends Omit<PageOptions, 'view' | 'driver'>,
    Pick<BizDriver, 'onMenuSelect'> {
  call: ApiCall<Own & PageIndex, ListBody<Entry>>;
  /** An entry such as a month can hold several items. */
  read: (entry: Sent<Entry>) => Item | readonly Item[];
  /** Draws an item. The list comes along for what a tap on the row changes. */
  row: (item: Item, list: SPullPanel<Item>, previous: Item | undefined) => unknown;
  /** What the call takes beside the page. With tabs each tab has its own. */
  own?: Own;
  tabs?: readonly (ListTab & { own: Own })[];
  /** The tab that is open at the start. */
  selected?: number;
  pageSize?: number;
  /** What an empty list says; a template where there is more to it than a text. */
  empty?: unknown;
  /** What stands above the rows and scrolls with them. */
  above?: unknown;
  /**
   * Asks for that: at the start, when the user pulls the page down, and when it is seen again. Gives true once it is known
   * for good: then only a pull-down asks anew.
   */
  loadAbove?: () => Promise<boolean>;
  below?: Below<Item>;
  /** Goods that follow the list. */
  recommended?: Recommended<unknown>;
  /**
   * Cards for what one owns or decides on, "groups" for many small ones, a grid for goods; a feed of news runs edge to
   * edge.
   */
  look?: 'feed' | 'cards' | 'groups' | 'grid';
  /** What the page does before its list comes. */
  begin?: () => void;
  /** Asks anew when the page is seen again, because other pages change what is listed. */
  refreshOnResume?: boolean;
}

/** The view of a page that is one list. */
@customElement('list-page')
export class ListPage<Item> extends LitElement {
  static override styles = [
    citySkin,
    groupStyles,
    css`
    paged-rows > * {
      background: var(--card);
    }
    /* That one has a layout of its own. */
    paged-rows > :not(list-row) {
      display: block;
    }
    [look='feed'] paged-rows > :not(:first-child) {
      border-top: var(--hairline) solid var(--line);
    }
    [look='cards'] paged-rows > * {
      margin: calc(20 * var(--px)) calc(30 * var(--px));
      border-radius: calc(12 * var(--px));
      overflow: hidden;
    }
    /* Between the cards. */
    [look='cards'] paged-rows > :is(title-divide-line, x-tap-button) {
      background: none;
    }
    [look='grid'] [slot='rows'] {
      margin-top: calc(20 * var(--px));
    }
    /* Goods, also those that follow a list with another look. */
    [look] paged-rows[grid] > * {
      margin: 0;
      border: 0;
    }
  `,
  ];

  loadPage!: PageProvider<Item>;
  row!: (item: Item, previous: Item | undefined) => unknown;
  look = 'feed';
  empty: unknown = '暂无内容';
  below?: Below<Item>;
  recommended?: Recommended<unknown>;
  @property({ attribute: false }) above: unknown = nothing;
  @property({ attribute: false }) tabs: readonly ListTab[] = [];
  @property({ type: Number }) selected = 0;

  @query('seperate-pull-panel') readonly list!: SeperatePullPanel<Item, unknown>;

  private showTab(index: number): void {
    if (index === this.selected) return;
    this.selected = index;
    scrollTo(0, 0);
    this.list.reloadFirstPage();
  }

  override render() {
    const { tabs } = this;
    const { empty = this.empty, below = this.below } = tabs[this.selected] ?? {};
    return html`
      ${
        tabs.length
          ? html`<my-tab-bar
              .tabs=${tabs.map(({ title }) => title)}
              .selected=${this.selected}
              @tab-select=${({ detail }: MyTabBarSelectEvent) => this.showTab(detail)}
            ></my-tab-bar>`
          : nothing
      }
      <seperate-pull-panel
        look=${this.look}
        ?grid=${this.look === 'grid'}
        emptyText=${typeof empty === 'string' ? empty : ''}
        .pageProvider=${this.loadPage}
        .row=${this.row}
        .recommended=${this.recommended}
        @rows-change=${() => this.requestUpdate()}
      >
        ${this.above} ${typeof empty === 'string' ? nothing : html`<div slot="empty">${empty}</div>`}
      </seperate-pull-panel>
      ${typeof below === 'function' ? below(this.list?.items ?? []) : below}
    `;
  }
}

/** Loads the page's list at the start, and when it is seen again by another user or may have changed. */
export function listDriver<Item>(
  view: ListPage<Item>,
  refreshOnResume = false,
  begin?: () => void,
): BizDriver {
  const look = loadWhenSeen(
    () => view.list.reloadFirstPage(),
    () => refreshOnResume && view.list.refreshAllPages(),
  );
  return {
    onPageStart() {
      begin?.();
      look();
    },
    onPageResume: look,
  };
}

/** For calls of what stands above a list: when the city cannot be reached, the list says so. */
export const aboveList: CallOptions = {
  cancelPrevious: true,
  onFailure: (failure) => failure instanceof HTTPException && !isLoginRefusal(failure),
};

/** Keeps what stands above a list up to date. Gives what asks for it first. */
function followAbove(load: () => Promise<boolean>): () => Promise<void> {
  let isKnown = false;
  const look = async () => {
    isKnown = await load();
  };
  onPullDown(look);
  onSeenAgain(() => isKnown || look());
  return look;
}

/** Starts a page that is one list: a call, a reader, a row, and what is special about them. */
export function startListPage<Own extends object, Entry, Item>(
  options: ListPageOptions<Own, Entry, Item>,
): ListPage<Item> {
  const {
    call,
    read,
    row,
    own,
    tabs = [],
    pageSize,
    refreshOnResume,
    loadAbove,
    onMenuSelect,
    ...page
  } = options;
  const lookAbove = loadAbove && followAbove(loadAbove);
  const begin = () => {
    options.begin?.();
    lookAbove?.();
  };
  const view = new ListPage<Item>();
  withValues(view, {
    look: options.look ?? view.look,
    empty: options.empty ?? view.empty,
    above: options.above ?? view.above,
    below: options.below,
    recommended: options.recommended,
    selected: options.selected ?? 0,
    tabs,
    row: (item: Item, previous: Item | undefined) => row(item, view.list, previous),
    loadPage: (pageIndex: number, quiet: boolean) =>
      postPage(call, (tabs[view.selected]?.own ?? own ?? {}) as Own, pageIndex, read, pageSize, quiet),
  });

  startPage({ ...page, view, driver: { ...listDriver(view, refreshOnResume, begin), onMenuSelect } });
  return view;
}
