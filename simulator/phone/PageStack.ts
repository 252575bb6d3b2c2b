import { move } from './motion';
import type { PhonePage } from './PhonePage';

const away = {
  page: { transform: 'translateX(100%)' },
  modal: { transform: 'translateY(100%)' },
  home: { opacity: 0 },
};
const here = { transform: 'none', opacity: 1 };

/** The pages that lie on top of each other. Each one hears when it is covered and when it shows again. */
export class PageStack {
  private stack: PhonePage[] = [];

  constructor(private readonly screen: HTMLElement) {}

  get pages(): readonly PhonePage[] {
    return this.stack;
  }

  get top(): PhonePage | undefined {
    return this.stack.at(-1);
  }

  push(page: PhonePage): void {
    this.show([...this.stack, page]);
  }

  /** Makes these the pages. Those that are not among them close; a home page is only put away. */
  show(pages: PhonePage[], backText?: string): void {
    const before = this.top;
    const closed = this.stack.filter((page) => !pages.includes(page));
    this.stack = pages;
    const shown = this.top;
    if (shown === before) return;

    if (before) this.putAway(before, closed.includes(before));
    for (const page of closed) if (page !== before && page.kind !== 'home') page.remove();
    if (shown) this.bring(shown, before, backText);
  }

  private bring(page: PhonePage, before: PhonePage | undefined, backText?: string): void {
    const isNew = !page.isConnected;
    page.inert = false;
    page.removeAttribute('covered');
    if (isNew) {
      this.screen.append(page);
      if (before && page.kind !== 'home') move(page, away[page.kind], here);
      return;
    }
    page.seeAgain(backText);
  }

  private async putAway(page: PhonePage, isClosed: boolean): Promise<void> {
    page.inert = true;
    page.fire('pause');
    if (isClosed && page.kind !== 'home') {
      page.style.zIndex = '1';
      await move(page, here, away[page.kind]);
      // What it asks of the phone while it closes has to arrive.
      await new Promise((done) => setTimeout(done));
      page.remove();
      return;
    }
    // Under a page that slides in it stays in sight until that one has arrived.
    if (!isClosed) await move(page, here, here);
    if (page !== this.top) page.setAttribute('covered', '');
  }
}
