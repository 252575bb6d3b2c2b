import { html } from 'lit';
import '../framework/widgets/lists/ListRow';
import { SPullPanel } from '../framework/widgets/lists/SPullPanel';

const PAGES = 100;

/** In milliseconds. */
interface LongScroll {
  /** What each ten rows took from answer to layout. */
  times: number[];
  /** The longest time between two frames. */
  standstill: number;
  /** How often the page jumped back by itself. */
  jumps: number;
}

declare global {
  interface Window {
    /** Scrolls through a list of 1,000 rows. */
    scrollLongList(): Promise<LongScroll>;
  }
}

const nextFrame = () => new Promise<number>((done) => requestAnimationFrame(done));

/** Ends when the work that is due now is done. */
const nextTask = () =>
  new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = done;
    port2.postMessage(0);
  });

window.scrollLongList = async () => {
  const times: number[] = [];
  const measure = async (start: number) => {
    await nextTask();
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  };
  const panel = new SPullPanel<string>();
  panel.row = (name) => html`<list-row label=${name} value="-2.00元" arrow></list-row>`;
  panel.pageProvider = async (page) => {
    measure(performance.now());
    return { items: Array.from({ length: 10 }, (_, row) => `第${page}页第${row}行`), total: PAGES * 10 };
  };
  document.body.replaceChildren(panel);
  panel.reloadFirstPage();
  let standstill = 0;
  let jumps = 0;
  let place = 0;
  let shownAt = await nextFrame();
  while (times.length < PAGES) {
    const now = await nextFrame();
    standstill = Math.max(standstill, now - shownAt);
    shownAt = now;
    if (scrollY < place - 100) jumps++;
    scrollTo(0, document.documentElement.scrollHeight);
    place = scrollY;
  }
  return { times, standstill, jumps };
};
