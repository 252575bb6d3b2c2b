import { type CSSResultGroup, css, html, LitElement, nothing, type PropertyValues } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { isLoginWanted } from '../../page/loginRequired';
import { Poller } from '../../page/Poller';
import { finishRefresh, onPullDown, refreshPage } from '../../page/pullDown';
import { listen } from '../../runtime/eventBus';
import { PageNoticeEvent } from '../../runtime/events';
import { onNextTouch } from '../../runtime/onTouch';
import { Superseded } from '../../server/failures';
import '../buttons/XTapButton';
import { appear } from '../styles/appear';
import './NoData';
import { OFFLINE } from './offlineText';
import { PagedRows, type PageProvider, type RowRenderer } from './PagedRows';
import { pleaseLogIn } from './pleaseLogIn';

/** Someone at a stop looks at the screen until the network is back. */
const RETRY_AFTER = 3000;

/**
 * A list that fetches its next page when its end comes into sight, and starts anew when the user pulls the page down.
 * What stands inside the element stands above the rows; slot="empty" replaces the usual empty view. "rows-change"
 * follows whatever may have changed the rows.
 */
@customElement('s-pull-panel')
export class SPullPanel<Item> extends LitElement {
  static override styles: CSSResultGroup = css`
    ${appear}
    :host,
    ::slotted(paged-rows) {
      display: block;
    }
    ::slotted([grid]) {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: calc(20 * var(--px));
      padding: 0 calc(30 * var(--px)) calc(20 * var(--px));
    }
    footer {
      height: calc(75 * var(--px));
      line-height: calc(75 * var(--px));
      font-size: calc(24 * var(--px));
      text-align: center;
      color: var(--text-off);
    }
    /* Over the rows: none of them moves away from under a finger. */
    .old {
      position: fixed;
      z-index: 1;
      bottom: calc(40 * var(--px) + env(safe-area-inset-bottom, 0px));
      left: 50%;
      transform: translateX(-50%);
      margin: 0;
      padding: 0 calc(30 * var(--px));
      border-radius: calc(30 * var(--px));
      white-space: nowrap;
      font-size: calc(24 * var(--px));
      line-height: calc(60 * var(--px));
      color: var(--dark-red);
      background: var(--card);
      box-shadow: 0 0 calc(16 * var(--px)) rgb(0 0 0 / 12%);
      pointer-events: none;
    }
  `;

  /** Two rows side by side, such as goods. */
  @property({ type: Boolean }) grid = false;
  /** What an empty list says. */
  @property() emptyText = '';
  /** Asks again and again until there is an answer, as long as the page is seen. */
  @property({ type: Boolean }) persistent = false;

  @query('footer') private footer!: HTMLElement | null;
  protected readonly ownRows = new PagedRows<Item>();
  /** Counts the loads from the start: what was asked before one of them comes too late. */
  private starts = 0;
  /** The list that was asked for last. */
  private asked: unknown;
  private state: 'ready' | 'loading' | 'refreshing' | 'failed' = 'ready';
  private readonly retry = new Poller(() => this.refreshAllPages(), { everyMs: Number.POSITIVE_INFINITY });
  private stopListening: (() => void)[] = [];
  private readonly endInSight = new IntersectionObserver((entries) => {
    if (entries.some(({ isIntersecting }) => isIntersecting)) this.loadNextPage();
  });

  set pageProvider(pageProvider: PageProvider<Item>) {
    this.ownRows.pageProvider = pageProvider;
  }

  /** Keep the function in a field of the view: a new one draws all rows anew. */
  set row(row: RowRenderer<Item>) {
    this.ownRows.row = row;
  }

  /** Whether the rows are what the city has said, be it nothing. */
  get isKnown(): boolean {
    return this.ownRows.pageCount > 0;
  }

  get items(): readonly Item[] {
    return this.ownRows.items;
  }

  /** How many items the city has, also those that have not come yet. */
  get total(): number {
    return this.ownRows.total;
  }

  /** Top to bottom. Each comes to its end before the next begins. */
  protected get lists(): Pick<PagedRows<never>, 'hasMore' | 'nextPageIndex' | 'fetchNext' | 'clear'>[] {
    return [this.ownRows];
  }

  override connectedCallback(): void {
    super.connectedCallback();
    this.ownRows.slot = 'rows';
    this.append(this.ownRows);
    this.stopListening = [
      onPullDown(() => this.refreshFirstPage()),
      listen(PageNoticeEvent, () => this.retryFirstPage()),
    ];
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    for (const stop of this.stopListening) stop();
    this.retry.stop();
  }

  override willUpdate(_changed: PropertyValues): void {
    this.ownRows.toggleAttribute('grid', this.grid);
  }

  override updated(): void {
    this.dispatchEvent(new Event('rows-change', { composed: true }));
  }

  override render() {
    return html`
      <slot></slot>
      <slot name="rows"></slot>
      ${this.isEmpty ? this.renderNoRows() : nothing}
      ${this.renderBelow()}
      ${this.footerText && html`<footer class="appear" role="status">${this.footerText}</footer>`}
      ${this.isOld ? html`<p class="old" role="status">${OFFLINE}</p>` : nothing}
    `;
  }

  private renderNoRows() {
    // What follows the rows is an extra: without it they are still none.
    if (this.state !== 'failed' || this.asked !== this.ownRows) {
      return html`<slot name="empty"><no-data text=${this.emptyText}></no-data></slot>`;
    }
    if (isLoginWanted()) return pleaseLogIn();
    return html`<no-data text=${this.persistent ? OFFLINE : '加载失败'}>
      <x-tap-button small @click=${refreshPage}>重试</x-tap-button>
    </no-data>`;
  }

  protected renderBelow(): unknown {
    return nothing;
  }

  /** Loads the list from its first page. The rows leave at once: use it at the start and for another tab. */
  reloadFirstPage(): Promise<void> {
    for (const list of this.lists) list.clear();
    return this.refreshFirstPage();
  }

  /** Loads the list from its first page. The rows stay until new ones are here: use it for a look at the news. */
  refreshFirstPage(): Promise<void> {
    return this.refresh(1);
  }

  /**
   * Loads as many pages as there are. The user stays where they are: use it when they come back to the list, and quietly
   * after something that they have done there, of which they have heard.
   */
  refreshAllPages(quiet?: true): Promise<void> {
    return this.refresh(Math.max(1, this.ownRows.pageCount), quiet);
  }

  private refresh(pageCount: number, quiet = this.persistent && this.state === 'failed'): Promise<void> {
    this.starts++;
    this.retry.stop();
    this.asked = this.ownRows;
    return this.load(this.ownRows.fetchFirst(pageCount, quiet), () => {
      for (const list of this.lists) list.clear();
    });
  }

  /** Takes the item's row away. A list that has lost its last row looks for more. */
  removeItem(item: Item): void {
    const wasThere = this.ownRows.removeItem(item);
    this.requestUpdate();
    if (this.ownRows.isEmpty) this.reloadFirstPage();
    // What has come since the user chose the item, or is about to come, may be older than its end, or begin too late.
    else if (!wasThere || this.ownRows.isMixed || this.state === 'refreshing') this.refreshAllPages();
  }

  /** Draws the rows anew after an item has changed. */
  redrawRows(): void {
    this.ownRows.redraw();
    this.requestUpdate();
  }

  /** Who comes back may have logged in meanwhile, or found reception. */
  private retryFirstPage(): void {
    if (this.state === 'failed' && this.ownRows.isEmpty && !this.persistent) this.refreshFirstPage();
  }

  private get isLoading(): boolean {
    return this.state === 'loading' || this.state === 'refreshing';
  }

  private async loadNextPage(): Promise<void> {
    const list = this.lists.find(({ hasMore }) => hasMore);
    if (!list || this.isLoading) return;
    this.asked = list;
    await this.load(list.fetchNext());
  }

  private async load(page: Promise<(() => void) | undefined>, beforeShowing?: () => void): Promise<void> {
    const start = this.starts;
    this.state = beforeShowing ? 'refreshing' : 'loading';
    this.requestUpdate();
    let hasFailed = false;
    try {
      const show = await page;
      if (start !== this.starts) return;
      if (show) {
        beforeShowing?.();
        show();
      } else {
        hasFailed = true;
      }
    } catch (error) {
      if (start !== this.starts) return;
      // The rows that are there stay what they are.
      if (!(error instanceof Superseded)) throw error;
    } finally {
      if (start === this.starts) this.endLoad(hasFailed);
    }
    await this.updateComplete;
    this.watchEnd();
  }

  private endLoad(hasFailed: boolean): void {
    this.state = hasFailed ? 'failed' : 'ready';
    if (this.persistent && hasFailed) this.retry.restart(RETRY_AFTER);
    else this.retry.stop();
    finishRefresh();
    this.requestUpdate();
  }

  /** Looks anew whether the end is in sight: the rows that came may not fill the screen. */
  private watchEnd(): void {
    this.endInSight.disconnect();
    const { footer } = this;
    if (!footer) return;
    if (this.state !== 'failed') this.endInSight.observe(footer);
    // Bad reception must not make the phone ask on and on. Whoever pulls the list up wants more.
    else onNextTouch(() => this.endInSight.observe(footer));
  }

  private get isEmpty(): boolean {
    const { pageProvider, isEmpty, hasMore } = this.ownRows;
    return Boolean(pageProvider) && isEmpty && (this.state === 'failed' || !hasMore);
  }

  /** What stands there is no longer true, and the list keeps asking for what is. */
  private get isOld(): boolean {
    return this.persistent && this.state === 'failed' && !this.ownRows.isEmpty;
  }

  private get footerText(): string {
    const { pageProvider, isEmpty } = this.ownRows;
    const isFailed = this.state === 'failed';
    if (!pageProvider || (isFailed && isEmpty)) return '';
    if (this.lists.some(({ hasMore }) => hasMore)) return isFailed ? '上拉加载更多' : '正在加载...';
    return this.lists.some(({ nextPageIndex }) => nextPageIndex > 2) ? '已显示全部' : '';
  }
}
