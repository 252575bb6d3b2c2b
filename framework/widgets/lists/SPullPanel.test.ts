import { html } from 'lit';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { FetchedPage } from './PagedRows';
import { SPullPanel } from './SPullPanel';
import '../styles/theme.css';

/** A server with a list of numbers, ten to a page, whose answers come when the test says so. */
class Numbers {
  asked: number[] = [];
  private waiting: ((page: FetchedPage<number> | undefined) => void)[] = [];

  constructor(public all: number[]) {}

  loadPage = (index: number) => {
    this.asked.push(index);
    return new Promise<FetchedPage<number> | undefined>((answer) => this.waiting.push(answer));
  };

  async answer(question = this.waiting.length - 1): Promise<void> {
    const first = (this.asked[question]! - 1) * 10;
    await this.settle(question, { items: this.all.slice(first, first + 10), total: this.all.length });
  }

  async fail(question = this.waiting.length - 1): Promise<void> {
    await this.settle(question, undefined);
  }

  private async settle(question: number, page: FetchedPage<number> | undefined): Promise<void> {
    this.waiting[question]!(page);
    await new Promise((done) => setTimeout(done));
  }
}

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

let panel: SPullPanel<number>;

beforeEach(() => {
  panel = new SPullPanel<number>();
  panel.row = (item) => html`<p style="height: 100px; margin: 0">${item}</p>`;
  document.body.replaceChildren(panel);
  scrollTo(0, 0);
});

afterEach(() => panel.remove());

const rows = () => [...panel.querySelectorAll('p')].map((row) => Number(row.textContent));
const shown = () => panel.shadowRoot!.textContent!.trim();
const isEmptyShown = () => Boolean(panel.shadowRoot!.querySelector('no-data'));
const scrollToEnd = () => scrollTo(0, document.documentElement.scrollHeight);

async function start(count: number): Promise<Numbers> {
  const server = new Numbers(upTo(count));
  panel.pageProvider = server.loadPage;
  panel.reloadFirstPage();
  await server.answer();
  return server;
}

test('a list of one page ends without a word, a longer one goes on when its end comes into sight', async () => {
  await start(10);
  expect(shown()).toBe('');

  const server = await start(11);
  expect(shown()).toBe('正在加载...');
  expect(server.asked).toEqual([1]);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  await server.answer();
  expect(rows()).toEqual(upTo(11));
  expect(shown()).toBe('已显示全部');
});

test('pages that do not fill the screen are followed by the next', async () => {
  panel.row = (item) => html`<p style="height: 10px; margin: 0">${item}</p>`;
  const server = await start(30);
  await expect.poll(() => server.asked).toEqual([1, 2]);
});

test('a server that answers beyond the end with its last page ends the list', async () => {
  const asked: number[] = [];
  panel.row = (item) => html`<p style="height: 10px; margin: 0">${item}</p>`;
  panel.pageProvider = async (index) => {
    asked.push(index);
    const items = index === 1 ? [1, 2] : [3];
    return { items, total: 3, mayGoOn: true, source: String(items) };
  };
  await panel.reloadFirstPage();
  await expect.poll(shown).toBe('已显示全部');
  expect([rows(), asked]).toEqual([
    [1, 2, 3],
    [1, 2, 3],
  ]);
});

test('a page without rows ends the list only when no other may follow', async () => {
  const pages = [[], [1, 2], [], [3], []];
  panel.pageProvider = async (index) => {
    const items = pages[index - 1]!;
    return { items, total: items.length, mayGoOn: index < pages.length };
  };
  await panel.reloadFirstPage();
  await expect.poll(shown).toBe('已显示全部');
  expect(rows()).toEqual([1, 2, 3]);
});

test('a list that was emptied before its next page says so', async () => {
  const server = await start(20);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  server.all = [];
  await server.answer();
  expect([rows(), isEmptyShown()]).toEqual([[], true]);
});

test('a failed next page is asked for again when the user touches the screen, not before', async () => {
  const server = await start(20);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  await server.fail();
  expect(shown()).toBe('上拉加载更多');
  await new Promise((done) => setTimeout(done, 100));
  expect(server.asked).toEqual([1, 2]);
  window.dispatchEvent(new PointerEvent('pointerdown'));
  await expect.poll(() => server.asked).toEqual([1, 2, 2]);
});

test('a pull-down replaces the rows when the answer is here, and keeps them when none comes', async () => {
  const server = await start(3);
  server.all = [7];
  window.onRefresh!();
  expect(rows()).toEqual([1, 2, 3]);
  await server.fail();
  expect(rows()).toEqual([1, 2, 3]);
  window.onRefresh!();
  await server.answer();
  expect(rows()).toEqual([7]);
});

test('who comes back to a long list finds as many pages, all of them new or none', async () => {
  const server = await start(25);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  await server.answer();
  server.all = upTo(26).slice(1);

  panel.refreshAllPages();
  expect(server.asked).toEqual([1, 2, 1, 2]);
  await server.answer(3);
  await server.fail(2);
  expect(rows()).toEqual(upTo(20));

  panel.refreshAllPages();
  await server.answer(5);
  await server.answer(4);
  expect(rows()).toEqual(server.all.slice(0, 20));
  scrollToEnd();
  await expect.poll(() => server.asked.slice(6)).toEqual([3]);
});

test('a page that comes after a reload is dropped', async () => {
  const server = await start(30);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  window.onRefresh!();
  await server.answer(1);
  expect(rows()).toEqual(upTo(10));
  await server.answer(2);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2, 1, 2]);
});

test('an empty list and a failed first load say so until there are rows; a tap loads anew after a failure', async () => {
  const server = await start(0);
  expect(isEmptyShown()).toBe(true);
  server.all = [1];
  window.onRefresh!();
  await server.answer();
  expect(isEmptyShown()).toBe(false);

  panel.reloadFirstPage();
  expect(rows()).toEqual([]);
  await server.fail();
  expect(isEmptyShown()).toBe(true);
  panel.renderRoot.querySelector<HTMLElement>('x-tap-button')!.click();
  await server.answer();
  expect(rows()).toEqual([1]);
});

test('a failure is said before an empty view of the page’s own, which has not been seen to be true', async () => {
  const cart = document.createElement('p');
  cart.slot = 'empty';
  panel.append(cart);
  const server = await start(0);
  expect(cart.assignedSlot).not.toBeNull();
  panel.reloadFirstPage();
  await server.fail();
  expect(cart.assignedSlot).toBeNull();
});

test('a row that cannot be drawn costs nobody the others', async () => {
  panel.row = (item) => {
    if (item === 2) throw new Error('no name');
    return html`<p>${item}</p>`;
  };
  await start(3);
  expect(rows()).toEqual([1, 3]);
});

test('no item is skipped after others have been removed, be it while the next page is on its way', async () => {
  const server = await start(25);
  const remove = (item: number) => {
    server.all = server.all.filter((other) => other !== item);
    panel.removeItem(item);
  };
  remove(2);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 1]);
  await server.answer();
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 1, 2]);
  remove(5);
  await server.answer();
  expect(server.asked).toEqual([1, 1, 2, 1]);
  await server.answer();
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 1, 2, 1, 2]);
  await server.answer();
  expect(rows()).toEqual(server.all.slice(0, 20));
});

test('a page that came while an item was being removed is asked for anew, with those before it', async () => {
  const server = await start(25);
  scrollToEnd();
  await expect.poll(() => server.asked).toEqual([1, 2]);
  server.all = server.all.filter((item) => item !== 2);
  await server.answer();
  panel.removeItem(2);
  expect(server.asked).toEqual([1, 2, 1, 2]);
  await server.answer(2);
  await server.answer(3);
  expect(rows()).toEqual(server.all.slice(0, 20));
});

test('many pages are asked for a few at a time, and the user hears of one failure', async () => {
  const asked: string[] = [];
  let isOnline = true;
  panel.pageProvider = async (index, quiet) => {
    asked.push(`${index}${quiet ? ' quietly' : ''}`);
    return isOnline ? { items: upTo(10).map((item) => index * 10 + item), total: 80 } : undefined;
  };
  await panel.reloadFirstPage();
  for (let page = 2; page <= 5; page++) {
    scrollToEnd();
    await expect.poll(() => rows()).toHaveLength(page * 10);
  }
  asked.length = 0;
  await panel.refreshAllPages();
  expect(asked).toEqual(['1', '2 quietly', '3 quietly', '4', '5 quietly']);

  asked.length = 0;
  isOnline = false;
  await panel.refreshAllPages();
  expect(asked).toEqual(['1', '2 quietly', '3 quietly']);
  expect(rows()).toHaveLength(50);
});

test('a row learns which item stands before it, also across pages', async () => {
  panel.row = (item, previous) => html`<p style="height: 100px">${previous === item - 1 ? item : 0}</p>`;
  const server = await start(12);
  scrollToEnd();
  await expect.poll(() => server.asked.length).toBe(2);
  await server.answer();
  expect(rows()).toEqual([0, ...upTo(12).slice(1)]);
});

test('a long list keeps few rows in the document, and whoever scrolls back finds all of them in their places', async () => {
  // Some begin a month.
  const marginOf = (item: number) => (item % 25 === 1 ? 40 : 10);
  panel.row = (item) =>
    html`<p style="height: var(--row, 90px); margin: ${marginOf(item)}px 0 10px">${item}</p>`;
  const server = await start(320);
  for (let page = 2; page <= 32; page++) {
    scrollToEnd();
    const last = panel.querySelector('p:last-of-type')!;
    const { top } = last.getBoundingClientRect();
    await expect.poll(() => server.asked.length).toBe(page);
    await server.answer();
    expect(last.getBoundingClientRect().top).toBe(top);
    if (page === 30) expect(rows()).toEqual(upTo(300));
  }
  expect(rows().length).toBeLessThan(60);

  // Rows grow with the phone, which may be turned.
  panel.style.setProperty('--row', '190px');
  const last = panel.querySelector('p:last-of-type')!;
  while (scrollY > 2000) {
    const { top } = last.getBoundingClientRect();
    scrollBy(0, -2000);
    await new Promise(requestAnimationFrame);
    expect(last.getBoundingClientRect().top - top).toBe(2000);
  }
  scrollTo(0, 0);
  expect(rows()).toEqual(upTo(320));
  expect(panel.querySelectorAll('p')[150]!.getBoundingClientRect().top).toBe(150 * 200 + 7 * 30 + 10);
});

test('who leaves the end of a long list for its top gets there in one go', async () => {
  panel.row = (item) =>
    html`<p style="height: 90px; margin: ${item % 25 === 1 ? 40 : 10}px 0 10px">${item}</p>`;
  const server = await start(320);
  for (let page = 2; page <= 32; page++) {
    scrollToEnd();
    await expect.poll(() => server.asked.length).toBe(page);
    await server.answer();
  }
  scrollTo({ top: 0, behavior: 'smooth' });
  await expect.poll(() => scrollY, { timeout: 5000 }).toBe(0);
  expect(rows()).toEqual(upTo(320));
});

test('a removed item does not come back with older news of the list', async () => {
  const server = await start(3);
  panel.refreshAllPages();
  panel.removeItem(2);
  await server.answer(1);
  expect(rows()).toEqual([1, 3]);
  server.all = [1, 3];
  await server.answer(2);
  expect(rows()).toEqual([1, 3]);
  // Its row has been replaced since the user chose it.
  panel.removeItem(2);
  expect(server.asked).toHaveLength(4);
});
