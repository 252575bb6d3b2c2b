import { render } from 'lit';
import { customElement } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';

export interface ListPage<Item> {
  items: readonly Item[];
  /** How many items the whole list has. Left out where this page is all of it. */
  total?: number;
}

/** Fetches a page of a list, counted from 1. Gives undefined when that failed. */
export type PageProvider<Item> = (pageIndex: number) => Promise<ListPage<Item> | undefined>;

/** Draws a row. The item before it, whatever page it came with, tells where a month or a group begins. */
export type RowRenderer<Item> = (item: Item, previous: Item | undefined) => unknown;

interface Page<Item> {
  items: readonly Item[];
  /** The page's rows stand before it, so that a page is drawn without a look at the others. */
  end: Comment;
  /** Its block; empty for the first page, which needs none. */
  slot: string;
}

const styles = `<style>
  :host { display: block }
  div { content-visibility: auto; contain-intrinsic-size: auto 1000px }
  :host([grid]) slot {
    display: grid;
    grid-template-columns: repeat(2, minmax(0, 1fr));
    gap: calc(20 * var(--px));
    padding: 0 calc(30 * var(--px)) calc(20 * var(--px));
  }
</style>`;

/**
 * The rows of a list that comes page by page. They are siblings and have the styles of the view around them; below
 * the first page the browser works only on the pages that are near the screen.
 */
@customElement('paged-rows')
export class PagedRows<Item> extends HTMLElement {
  pageProvider?: PageProvider<Item>;
  hasMore!: boolean;
  private drawRow?: RowRenderer<Item>;
  private pages!: Page<Item>[];
  private count!: number;
  /** Where the next item stands in the server's list. Removing an item moves the rest up. */
  private position!: number;
  private pageSize!: number;
  /** How far the margins of two rows share their space; measured where the second page begins. */
  private overlap?: number;

  constructor() {
    super();
    this.attachShadow({ mode: 'open' });
    this.clear();
  }

  set row(drawRow: RowRenderer<Item> | undefined) {
    this.drawRow = drawRow;
    this.redraw();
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
    this.shadowRoot!.innerHTML = `${styles}<slot></slot>`;
    this.pages = [];
    this.hasMore = true;
    this.count = 0;
    this.position = 0;
    this.pageSize = 1;
  }

  /** Fetches the next page. Gives what shows it, or undefined when it did not come. */
  async fetchNext(): Promise<(() => void) | undefined> {
    const { pages, position } = this;
    const page = await this.pageProvider?.(this.nextPageIndex);
    // An item removed meanwhile has moved the rest up: this page may begin too late.
    if (pages === this.pages && position !== this.position) return this.fetchNext();
    return page && (() => this.show(page));
  }

  /** Fetches the first pages. Gives what shows them, or undefined when one of them did not come. */
  async fetchFirst(count: number): Promise<(() => void) | undefined> {
    const indexes = Array.from({ length: count }, (_, index) => index + 1);
    const pages = await Promise.all(indexes.map((index) => this.pageProvider?.(index)));
    return pages.every((page) => page !== undefined) ? () => pages.forEach(this.show, this) : undefined;
  }

  removeItem(item: Item): void {
    const page = this.pages.find(({ items }) => items.includes(item));
    if (!page) return;
    page.items = page.items.filter((other) => other !== item);
    this.count--;
    this.position--;
    this.redraw();
  }

  redraw(): void {
    let previous: Item | undefined;
    for (const page of this.pages) previous = this.draw(page, previous);
  }

  private show({ items: sent, total = 0 }: ListPage<Item>): void {
    // The list may have been emptied since its last page.
    if (!sent.length && !total) this.clear();
    const items = sent.slice(this.position % this.pageSize);
    if (this.isEmpty) this.pageSize = sent.length || 1;
    this.position = this.nextPageIndex * this.pageSize;
    this.count += items.length;
    this.hasMore = sent.length > 0 && this.count < total;

    const lastRow = this.lastElementChild;
    const page = { items, end: document.createComment(''), slot: lastRow ? `${this.pages.length}` : '' };
    this.append(page.end);
    this.draw(page, this.pages.at(-1)?.items.at(-1));
    this.pages.push(page);
    if (lastRow && items.length) this.addBlock(page.slot, lastRow);
  }

  /** Gives a page a block of its own, as close to the rows before it as if there were none. */
  private addBlock(slot: string, lastRow: Element): void {
    const block = document.createElement('div');
    block.innerHTML = `<slot name="${slot}"></slot>`;
    this.shadowRoot!.append(block);
    this.overlap ??= Math.min(
      Number.parseFloat(getComputedStyle(lastRow).marginBottom),
      Number.parseFloat(getComputedStyle(lastRow.nextElementSibling ?? lastRow).marginTop),
    );
    block.style.marginTop = `${-this.overlap}px`;
  }

  /** Gives the last item so far. */
  private draw({ items, end, slot }: Page<Item>, previous: Item | undefined): Item | undefined {
    const row = (item: Item, index: number) => this.drawRow?.(item, items[index - 1] ?? previous);
    const { host } = this.getRootNode() as ShadowRoot;
    const { startNode } = render(
      repeat(items, (item) => item, row),
      this,
      { renderBefore: end, host },
    );
    for (let node = startNode; node && node !== end; node = node.nextSibling) {
      if (node instanceof Element) node.slot = slot;
    }
    return items.at(-1) ?? previous;
  }
}
