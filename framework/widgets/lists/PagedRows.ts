import { nothing, render } from 'lit';
import { customElement } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import { consoleWrite } from '../../runtime/log';

export interface FetchedPage<Item> {
  items: readonly Item[];
  /** How many items the whole list has. Left out where nobody says so. */
  total?: number;
  /** Another page may follow, however many items have come. */
  mayGoOn?: boolean;
  /** The page as the server wrote it. Some servers answer a page beyond the end with the last one. */
  source?: string;
}

/**
 * Fetches a page of a list, counted from 1. Gives undefined when that failed. "quiet" where the user has heard of a failure
 * already, or will hear of it when the page is asked for once more.
 */
export type PageProvider<Item> = (
  pageIndex: number,
  quiet: boolean,
) => Promise<FetchedPage<Item> | undefined>;

/** Draws a row. The item before it, whatever page it came with, tells where a month or a group begins. */
export type RowRenderer<Item> = (item: Item, previous: Item | undefined) => unknown;

interface Page<Item> {
  items: readonly Item[];
  /** The page's rows stand before it, so that a page is drawn without a look at the others. */
  end: Comment;
}

/** So many pages are asked for at the same time. */
const AT_ONCE = 3;
/** How many rows a document carries lightly. To take some out and back in costs late frames, too. */
const MANY_ROWS = 300;
/** How far above the screen rows are put away, and from where they come back, in screens. */
const AWAY = 3;
const BACK = 2;

/**
 * The rows of a list that comes page by page. They are siblings and have the styles of the view around them. In a
 * long list, pages that the user has left far behind leave the document: browsers slow down with all that is in it.
 */
@customElement('paged-rows')
export class PagedRows<Item> extends HTMLElement {
  pageProvider?: PageProvider<Item>;
  hasMore = true;
  private drawRow?: RowRenderer<Item>;
  private pages: Page<Item>[] = [];
  /** The first pages, while they are out of the document, each with the room that was kept before it left. */
  private away: { rows: DocumentFragment; room: number }[] = [];
  /** Height that stands for the pages out of the document. */
  private room = 0;
  private count = 0;
  /** How many items the server's list has, as far as is known. */
  total = 0;
  /** A page came with another total: the list has changed since the pages before it. */
  isMixed = false;
  /** Where the next item stands in the server's list. Removing an item moves the rest up. */
  private position = 0;
  private pageSize = 1;
  /** The last page as the server wrote it. */
  private lastSource?: string;

  connectedCallback(): void {
    addEventListener('scroll', this.bringBack, { passive: true });
  }

  disconnectedCallback(): void {
    removeEventListener('scroll', this.bringBack);
  }

  set row(drawRow: RowRenderer<Item> | undefined) {
    this.drawRow = drawRow;
    this.redraw();
  }

  get items(): readonly Item[] {
    return this.pages.flatMap(({ items }) => items);
  }

  get isEmpty(): boolean {
    return this.count === 0;
  }

  get pageCount(): number {
    return Math.ceil(this.position / this.pageSize);
  }

  get nextPageIndex(): number {
    return Math.floor(this.position / this.pageSize) + 1;
  }

  clear(): void {
    this.replaceChildren();
    this.pages = [];
    this.away = [];
    this.keepRoom(0);
    this.hasMore = true;
    this.count = 0;
    this.total = 0;
    this.isMixed = false;
    this.position = 0;
    this.pageSize = 1;
    this.lastSource = undefined;
  }

  /** Fetches the next page. Gives what shows it, or undefined when it did not come. */
  async fetchNext(): Promise<(() => void) | undefined> {
    this.putAway();
    const { pages, position } = this;
    const page = await this.pageProvider?.(this.nextPageIndex, false);
    // An item removed meanwhile has moved the rest up: this page may begin too late.
    if (pages === this.pages && position !== this.position) return this.fetchNext();
    return page && (() => this.show(page));
  }

  /** Fetches the first pages, a few at a time. Gives what shows them, or undefined when one of them did not come. */
  async fetchFirst(count: number, again = false): Promise<(() => void) | undefined> {
    const pages: FetchedPage<Item>[] = [];
    while (pages.length < count) {
      const from = pages.length + 1;
      const indexes = Array.from({ length: Math.min(AT_ONCE, count - pages.length) }, (_, i) => from + i);
      // The user hears of one failure at most: a later page that did not come is the first one of the next round.
      const came = await Promise.all(
        indexes.map((index) => this.pageProvider?.(index, again || index > from)),
      );
      if (!came[0]) return undefined;
      for (const page of came) {
        if (!page) break;
        pages.push(page);
      }
    }
    return () => pages.forEach(this.show, this);
  }

  /** Gives whether the item was there. */
  removeItem(item: Item): boolean {
    const page = this.pages.find(({ items }) => items.includes(item));
    if (!page) return false;
    page.items = page.items.filter((other) => other !== item);
    this.count--;
    this.total--;
    this.position--;
    // The next page that is asked for may be this one.
    this.lastSource = undefined;
    this.redraw();
    return true;
  }

  redraw(): void {
    let previous: Item | undefined;
    for (const page of this.pages) previous = this.draw(page, previous);
  }

  private show({ items: came, total = this.total, mayGoOn = false, source }: FetchedPage<Item>): void {
    // More were to come, and now there are none at all: the list has been emptied since its last page.
    if (!came.length && !total && this.count < this.total) this.clear();
    const isRepeated = Boolean(source) && source === this.lastSource;
    const sent = isRepeated ? [] : came;
    this.lastSource = source;
    const items = sent.slice(this.position % this.pageSize);
    // Counted in pages of the old size.
    const { nextPageIndex } = this;
    if (this.isEmpty) this.pageSize = sent.length || 1;
    this.isMixed ||= this.pages.length > 0 && total !== this.total;
    this.total = total;
    this.position = nextPageIndex * this.pageSize;
    this.count += items.length;
    this.hasMore = !isRepeated && (mayGoOn || (sent.length > 0 && this.count < total));

    const page = { items, end: document.createComment('') };
    this.append(page.end);
    this.draw(page, this.pages.slice(-1)[0]?.items.slice(-1)[0]);
    this.pages.push(page);
  }

  /** Gives the last item so far. */
  private draw({ items, end }: Page<Item>, previous: Item | undefined): Item | undefined {
    const row = (item: Item, index: number) => {
      try {
        return this.drawRow?.(item, items[index - 1] ?? previous);
      } catch (error) {
        // One record that nobody foresaw must not cost the user the others.
        consoleWrite(String(error), true);
        return nothing;
      }
    };
    const { host } = this.getRootNode() as ShadowRoot;
    const rows = repeat(items, (item) => item, row);
    render(rows, this, { renderBefore: end, host });
    return items.slice(-1)[0] ?? previous;
  }

  /** Takes the pages far above the screen out of the document. */
  private putAway(): void {
    if (this.count < MANY_ROWS) return;
    // All are measured before the first one leaves: each change costs a layout of the whole list.
    const { top: begin } = this.getBoundingClientRect();
    const far: { end: Comment; top: number }[] = [];
    for (const { end } of this.pages.slice(this.away.length)) {
      const next = end.nextElementSibling;
      const top = next?.getBoundingClientRect().top ?? 0;
      if (!next || top > -AWAY * innerHeight) break;
      far.push({ end, top });
    }
    if (!far.length) return;
    this.changeAbove(() => {
      for (const { end, top } of far) {
        const rows = new DocumentFragment();
        this.away.push({ rows, room: this.room });
        while (end.parentNode === this) rows.append(this.firstChild!);
        this.room = top - begin;
      }
    });
  }

  private readonly bringBack = (): void => {
    if (!this.away.length) return;
    const { top } = this.getBoundingClientRect();
    // Asked once: on a phone innerHeight costs a layout.
    const edge = -BACK * innerHeight;
    const isNear = () => top + this.room > edge;
    if (!isNear()) return;
    this.changeAbove(() => {
      while (this.away.length && isNear()) {
        const { rows, room } = this.away.pop()!;
        this.prepend(rows);
        this.room = room;
      }
    });
  };

  /** The user sees the rows where they were, whatever the margins and borders of the first one, which are in no room. */
  private changeAbove(change: () => void): void {
    const last = this.lastElementChild!;
    // On a phone innerHeight costs a layout. Amid the change the page is short, and would lose its place.
    const spare = innerHeight;
    const { top } = last.getBoundingClientRect();
    const moved = () => last.getBoundingClientRect().top - top;
    change();
    if (this.away.length) {
      // Too much at first: a page that gets shorter moves while its end is in sight.
      this.keepRoom(this.room + spare);
      this.keepRoom(Math.max(0, this.room - moved()));
    } else this.keepRoom(0);
    // To scroll, be it nowhere, stops a list that is still in motion.
    if (Math.abs(moved()) >= 1) scrollBy(0, moved());
  }

  private keepRoom(height: number): void {
    this.room = height;
    this.style.paddingTop = height ? `${height}px` : '';
  }
}
