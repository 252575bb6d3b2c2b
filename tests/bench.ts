// Measures the first load of pages, and how a list grows: npm run bench [part of an address …]
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type Request } from 'playwright';
import { pages } from '../pages';
import { wang } from '../simulator/city/Residents';
import { startDesk } from '../simulator/desk';
import { buildWebRoot } from '../tools/buildWebRoot';
import { bundlePlainScript } from '../tools/bundlePlainScript';
import { chromiumPath } from '../tools/chromiumPath';
import { exampleAddress } from '../tools/exampleAddress';
import { logIn } from './logIn';

const RUNS = 7;
const SLOWDOWN = 4;

/** What a first load may weigh and take, beside an empty document. */
interface Limits {
  kilobytes: number;
  times: number;
}
const limits: Limits = { kilobytes: 40, times: 2.5 };
const hiddenTab: Limits = { ...limits, kilobytes: 45 };
const shortForm: Limits = { ...limits, times: 2.1 };
const ownLimits: Record<string, Limits> = {
  'bus-app/add_search_name.html': shortForm,
  'bus-app/wx_index.html': hiddenTab,
  'city-app/bindphone.html': shortForm,
  'city-app/login.html': shortForm,
  'city-app/modifyloginpwd.html': shortForm,
  'city-app/setloginpwd.html': shortForm,
};

declare global {
  interface Window {
    /** When the page's script had run and the browser was free to answer a tap. */
    freeForTaps?: number;
  }
}

interface Load {
  /** From the web root; the answers of the city count as bytes only. */
  files: number;
  kilobytes: number;
  /** Milliseconds to the first contentful paint, infinite for a page that stays empty. */
  paint: number;
  /** Milliseconds until a tap on what is seen counts. */
  tap: number;
}

/** What the shell brings along is not loaded from the web root's weight. */
const isOfShell = (address: string) => /\/(bridge\.js|plugins\/.*)$/.test(new URL(address).pathname);
const isOfCity = (address: string) => /^\/city-(api|pictures)\//.test(new URL(address).pathname);

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function bodySize(request: Request): Promise<number> {
  const sizes = await request.sizes().catch(() => undefined);
  return sizes?.responseBodySize ?? 0;
}

/** Opens an address as if for the first time. */
async function load(address: string, until: 'load' | 'networkidle' = 'load'): Promise<Load> {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.addInitScript(noteWhenFree);
  await page.addInitScript((store) => Object.assign(localStorage, store), loggedIn);
  const loaded: Request[] = [];
  page.on('requestfinished', (request) => {
    if (!isOfShell(request.url())) loaded.push(request);
  });
  const response = await page.goto(address, { waitUntil: until });
  if (!response?.ok()) throw new Error(`${address} is not there`);
  const paint = await page.evaluate(firstPaint);
  const free = await page.evaluate(() => window.freeForTaps!);
  const sizes = await Promise.all(loaded.map(bodySize));
  await page.evaluate(() => localStorage.clear());
  await page.close();
  return {
    files: loaded.filter((request) => !isOfCity(request.url())).length,
    kilobytes: sizes.reduce((sum, size) => sum + size, 0) / 1024,
    paint,
    tap: Math.max(paint, free),
  };
}

/** Runs in the page, before its scripts. They all have run when the document's content is said to be loaded. */
const noteWhenFree = () =>
  addEventListener('DOMContentLoaded', () =>
    setTimeout(() => {
      window.freeForTaps = performance.now();
    }),
  );

/** Runs in the page. */
const firstPaint = () =>
  new Promise<number>((resolve) => {
    new PerformanceObserver((list) => {
      const [paint] = list.getEntriesByName('first-contentful-paint');
      if (paint) resolve(paint.startTime);
    }).observe({ type: 'paint', buffered: true });
    setTimeout(resolve, 5000, Number.POSITIVE_INFINITY);
  });

/** Says how a list of 1,000 rows grows. */
async function growList(): Promise<void> {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await page.goto(emptyDocument);
  await page.addStyleTag({ path: 'framework/widgets/styles/theme.css' });
  await page.addScriptTag({ content: (await bundlePlainScript('tests/longList.ts')).js });
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const { times, standstill } = await page.evaluate(() => window.scrollLongList());
  await page.close();
  const [first, last] = [times.slice(1, 12), times.slice(-11)].map((ten) => median(ten).toFixed(1));
  console.log(`ten more rows in a list: ${first} ms at row 10, ${last} ms at row 1,000`);
  console.log(`the list stands still for ${standstill.toFixed(0)} ms at worst`);
}

const wanted = process.argv.length > 2 ? process.argv.slice(2) : [process.env.PAGES ?? ''];
const measured = pages.filter(({ address }) => wanted.some((part) => address.includes(part)));

await buildWebRoot();
const desk = await startDesk();
const loggedIn = logIn(desk.city, wang);
const browser = await chromium.launch({ executablePath: chromiumPath() });
const emptyDocument = `${desk.url}/zdk/static/`;
// A window that has just opened is busy with itself.
const phone = await browser.newContext({ viewport: { width: 375, height: 667 } });
await phone.newPage();
await sleep(1500);

const mark = (isOver: boolean) => (isOver ? ' !' : '  ');
const column = (values: number[]) => median(values).toFixed(0).padStart(9);
console.log(`${'page'.padEnd(32)} files     KB    paint ms  empty ms  times     tap ms`);
for (const page of measured) {
  const address = `${desk.url}/${exampleAddress(page)}`;
  const most = ownLimits[page.address] ?? limits;
  const { files, kilobytes } = await load(address, 'networkidle');
  const runs: { own: Load; empty: Load }[] = [];
  for (let run = 0; run < RUNS; run++)
    runs.push({ empty: await load(emptyDocument), own: await load(address) });
  // Neighbours are compared: what else the machine does slows both down.
  const times = median(runs.map(({ own, empty }) => own.paint / empty.paint));
  console.log(
    page.address.padEnd(32),
    String(files).padStart(5),
    kilobytes.toFixed(1).padStart(6) + mark(kilobytes > most.kilobytes),
    column(runs.map(({ own }) => own.paint)),
    column(runs.map(({ empty }) => empty.paint)),
    times.toFixed(2).padStart(6) + mark(times > most.times),
    column(runs.map(({ own }) => own.tap)),
  );
}
console.log('\n! heavier or slower than a page may be');

await growList();

await browser.close();
await desk.close();
