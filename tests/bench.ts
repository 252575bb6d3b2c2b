// Measures the first load of pages, and how a list grows: npm run bench [part of an address …]
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type Request } from 'playwright';
import { pages } from '../pages';
import { startDesk } from '../simulator/desk';
import { buildWebRoot } from '../tools/buildWebRoot';
import { bundlePlainScript } from '../tools/bundlePlainScript';
import { chromiumPath } from '../tools/chromiumPath';
import { exampleAddress } from '../tools/exampleAddress';

const RUNS = 7;
const SLOWDOWN = 4;
const MOST_KILOBYTES = 40;
const MOST_TIMES_EMPTY = 1.5;

/** What the shell brings along is not loaded from the web root's weight. */
const isOfShell = (address: string) => /\/(bridge\.js|plugins\/.*)$/.test(new URL(address).pathname);

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

async function bodySize(request: Request): Promise<number> {
  const sizes = await request.sizes().catch(() => undefined);
  return sizes?.responseBodySize ?? 0;
}

/** Opens an address as if for the first time; gives all that it loaded and when it first painted. */
async function load(
  address: string,
  until: 'load' | 'networkidle',
): Promise<{ kilobytes: number; paint: number }> {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const sizes: Promise<number>[] = [];
  page.on('requestfinished', (request) => {
    if (!isOfShell(request.url())) sizes.push(bodySize(request));
  });
  const response = await page.goto(address, { waitUntil: until });
  if (!response?.ok()) throw new Error(`${address} is not there`);
  const paint = await page.evaluate(firstPaint);
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await page.evaluate(() => localStorage.clear());
  await page.close();
  return { kilobytes: bytes / 1024, paint };
}

/** Runs in the page: milliseconds to the first contentful paint, infinite for a page that stays empty. */
const firstPaint = () =>
  new Promise<number>((resolve) => {
    new PerformanceObserver((list) => {
      const [paint] = list.getEntriesByName('first-contentful-paint');
      if (paint) resolve(paint.startTime);
    }).observe({ type: 'paint', buffered: true });
    setTimeout(resolve, 5000, Number.POSITIVE_INFINITY);
  });

/** Milliseconds that ten more rows take near the begin and near the end of a list of 1,000. */
async function growList(): Promise<[first: number, last: number]> {
  const page = await phone.newPage();
  const session = await phone.newCDPSession(page);
  await page.goto(emptyDocument);
  await page.addStyleTag({ path: 'framework/widgets/styles/theme.css' });
  await page.addScriptTag({ content: await bundlePlainScript('tests/longList.ts') });
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const times = await page.evaluate(() => window.scrollLongList());
  await page.close();
  return [median(times.slice(1, 12)), median(times.slice(-11))];
}

const wanted = process.argv.length > 2 ? process.argv.slice(2) : [process.env.PAGES ?? ''];
const measured = pages.filter(({ address }) => wanted.some((part) => address.includes(part)));

await buildWebRoot();
const desk = await startDesk();
const browser = await chromium.launch({ executablePath: chromiumPath() });
const emptyDocument = `${desk.url}/zdk/static/`;
// A window that has just opened is busy with itself.
const phone = await browser.newContext({ viewport: { width: 375, height: 667 } });
await phone.newPage();
await sleep(1500);

const mark = (isOver: boolean) => (isOver ? ' !' : '  ');
console.log(`${'page'.padEnd(36)}      KB    paint ms  empty ms  times`);
for (const page of measured) {
  const address = `${desk.url}/${exampleAddress(page)}`;
  const { kilobytes } = await load(address, 'networkidle');
  const paints: number[] = [];
  const emptyPaints: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    emptyPaints.push((await load(emptyDocument, 'load')).paint);
    paints.push((await load(address, 'load')).paint);
  }
  const paint = median(paints);
  const emptyPaint = median(emptyPaints);
  const times = paint / emptyPaint;
  console.log(
    page.address.padEnd(36),
    kilobytes.toFixed(1).padStart(7) + mark(kilobytes > MOST_KILOBYTES),
    paint.toFixed(0).padStart(9),
    emptyPaint.toFixed(0).padStart(9),
    times.toFixed(2).padStart(6) + mark(times > MOST_TIMES_EMPTY),
  );
}
console.log(`\n! over ${MOST_KILOBYTES} KB, or over ${MOST_TIMES_EMPTY} times the empty document`);

const [first, last] = await growList();
console.log(`ten more rows in a list: ${first.toFixed(1)} ms at row 10, ${last.toFixed(1)} ms at row 1,000`);

await browser.close();
await desk.close();
