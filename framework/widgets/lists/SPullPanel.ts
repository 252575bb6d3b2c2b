import { type CSSResultGroup, css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { listen } from '../../runtime/eventBus';
import { tellShell } from '../../runtime/shell';
import { PageNoticeEvent, PullPanelRefreshEvent } from '../../server/events';
import './NoData';
import { PagedRows, type PageProvider, type RowRenderer } from './PagedRows';

/**
 * A list that fetches its next page when its end comes into sight, and starts anew when the user pulls the page
 * down. What stands inside the element stands above the rows; slot="empty" replaces the usual empty view, also after
 * a failure.
 */
@customElement('s-pull-panel')
export class SPullPanel<Item> extends LitElement {
  static override styles: CSSResultGroup = css`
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
    button {
      display: block;
      width: 100%;
      padding: 0;
      border: none;
      font: inherit;
      background: none;
    }
    footer {
      height: calc(75 * var(--px));
      line-height: calc(75 * var(--px));
      font-size: calc(24 * var(--px));
      text-align: center;
      color: var(--text-third);
      /* What is quickly here needs no word. */
      animation: appear 0.2s 0.3s backwards;
    }
    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `;

  /** Two rows side by side, such as goods. */
  @property({ type: Boolean }) grid = false;
  /** What an empty list says. */
  @property() emptyText = '';

  @query('footer') private footer!: HTMLElement | null;
  protected readonly ownRows = new PagedRows<Item>();
  /** Counts the loads from the start: what was asked before one of them comes too late. */
  private starts = 0;
  private loading = false;
  private failed = false;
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

  /** Top to bottom. Each comes to its end before the next begins. */
  protected get lists(): Pick<PagedRows<never>, 'hasMore' | 'nextPageIndex' | 'fetchNext' | 'clear'>[] {
    return [this.ownRows];
  }

  override connectedCallback(): void {
    super.connectedCallback();
    this.ownRows.slot = 'rows';
    this.append(this.ownRows);
    window.onRefresh = () => this.onNativeRefresh();
    this.stopListening = [
      listen(PullPanelRefreshEvent, () => this.finishRefresh()),
      listen(PageNoticeEvent, () => this.retryFirstPage()),
    ];
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    for (const stop of this.stopListening) stop();
  }

  override willUpdate(): void {
    this.ownRows.toggleAttribute('grid', this.grid);
  }

  override render() {
    return html`
      <slot></slot>
      <slot name="rows"></slot>
      ${this.isEmpty ? html`<slot name="empty">${this.renderNoRows()}</slot>` : nothing}
      ${this.renderBelow()}
      ${this.footerText && html`<footer role="status">${this.footerText}</footer>`}
    `;
  }

  private renderNoRows() {
    if (!this.failed) return html`<no-data text=${this.emptyText}></no-data>`;
    return html`<button @click=${this.refreshFirstPage}><no-data text="加载失败，点击重试"></no-data></button>`;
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

  /** Loads as many pages as there are. The user stays where they are: use it when they come back to the list. */
  refreshAllPages(): Promise<void> {
    return this.refresh(Math.max(1, this.ownRows.pageCount));
  }

  private refresh(pageCount: number): Promise<void> {
    this.starts++;
    return this.load(this.ownRows.fetchFirst(pageCount), () => {
      for (const list of this.lists) list.clear();
    });
  }

  /** Takes the item's row away. A list that has lost its last row looks for more. */
  removeItem(item: Item): void {
    this.ownRows.removeItem(item);
    if (this.ownRows.isEmpty) this.reloadFirstPage();
  }

  /** Draws the rows anew after an item has changed. */
  redrawRows(): void {
    this.ownRows.redraw();
  }

  /** Who comes back may have logged in meanwhile, or found reception. */
  private retryFirstPage(): void {
    if (this.failed && this.ownRows.isEmpty) this.refreshFirstPage();
  }

  /** Ends the shell's pull-down. */
  finishRefresh(): void {
    tellShell('x_ui', 'onFinishRefresh');
  }

  private onNativeRefresh(): void {
    this.dispatchEvent(new CustomEvent('pull-refresh'));
    this.refreshFirstPage();
  }

  private async loadNextPage(): Promise<void> {
    const list = this.lists.find(({ hasMore }) => hasMore);
    if (list && !this.loading) await this.load(list.fetchNext());
  }

  private async load(page: Promise<(() => void) | undefined>, beforeShowing?: () => void): Promise<void> {
    const start = this.starts;
    this.loading = true;
    this.failed = false;
    this.requestUpdate();
    const show = await page;
    if (start !== this.starts) return;
    if (show) {
      beforeShowing?.();
      show();
    }
    this.loading = false;
    this.failed = !show;
    this.finishRefresh();
    this.requestUpdate();
    await this.updateComplete;
    this.watchEnd();
  }

  /** Looks anew whether the end is in sight: the rows that came may not fill the screen. */
  private watchEnd(): void {
    this.endInSight.disconnect();
    const { footer } = this;
    if (!footer) return;
    if (!this.failed) this.endInSight.observe(footer);
    // Bad reception must not make the phone ask on and on. Whoever pulls the list up wants more.
    else addEventListener('pointerdown', () => this.endInSight.observe(footer), { once: true });
  }

  private get isEmpty(): boolean {
    const { pageProvider, isEmpty, hasMore } = this.ownRows;
    return Boolean(pageProvider) && isEmpty && (this.failed || !hasMore);
  }

  private get footerText(): string {
    if (!this.ownRows.pageProvider || (this.failed && this.ownRows.isEmpty)) return '';
    if (this.lists.some(({ hasMore }) => hasMore)) return this.failed ? '上拉加载更多' : '正在加载...';
    return this.lists.some(({ nextPageIndex }) => nextPageIndex > 2) ? '已显示全部' : '';
  }
}
