import { html } from 'lit';
import '../framework/widgets/lists/ListRow';
import { SPullPanel } from '../framework/widgets/lists/SPullPanel';

const PAGES = 100;

declare global {
  interface Window {
    /** Scrolls through a list of 1,000 rows; gives how many milliseconds each ten took from answer to layout. */
    scrollLongList(): Promise<number[]>;
  }
}

const nextFrame = () => new Promise((done) => requestAnimationFrame(done));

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
  while (times.length < PAGES) {
    await nextFrame();
    scrollTo(0, document.documentElement.scrollHeight);
  }
  return times;
};
