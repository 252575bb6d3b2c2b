import { afterEach, expect, test, vi } from 'vitest';
import { fire } from '../../runtime/eventBus';
import { PageRefreshEvent } from '../../runtime/events';
import { withValues } from '../../runtime/withValues';
import { SKUPicDetailModule } from './SKUPicDetailModule';
import { sanitizeMarkup } from './sanitizeMarkup';

afterEach(() => {
  document.body.replaceChildren();
  vi.restoreAllMocks();
});

const sanitized = (markup: string) => {
  const box = document.createElement('div');
  box.append(sanitizeMarkup(markup, 'https://shop.example/goods/7.html'));
  return box.innerHTML;
};

test.each([
  ['<p style="color:red">茶<b>杯</b></p>', '<p style="color:red">茶<b>杯</b></p>'],
  ['<img src="a.jpg" onerror="alert(1)">', '<img src="https://shop.example/goods/a.jpg" alt="">'],
  ['<img src="//pictures.example/a.jpg" alt="茶">', '<img src="https://pictures.example/a.jpg" alt="茶">'],
  ['<a href="java&#10;script:alert(1)">a</a><a href="kqapp://goback">b</a>', '<a>a</a><a>b</a>'],
  ['<img src="data:image/svg+xml,<svg/>">', '<img alt="">'],
  ['<table bgcolor="red" cellspacing="0"></table>', '<table bgcolor="red" cellspacing="0"></table>'],
  ['<script>alert(1)</script><iframe src="https://a.example"></iframe><form><input></form>', ''],
  ['<svg><a xlink:href="javascript:alert(1)"><text>a</text></a></svg>', ''],
])('%s becomes %s', (markup, safe) => {
  expect(sanitized(markup)).toBe(safe);
});

const open = (address: string, options: Partial<SKUPicDetailModule> = {}) => {
  const block = withValues(new SKUPicDetailModule(), { address, ...options });
  document.body.append(block);
  return { block, detail: () => block.shadowRoot!.querySelector('#detail_div')!.innerHTML };
};

test('font sizes meant for the design grow with the phone', async () => {
  const sizes = [8, 9, 12, 32, 33].map((size) => `<i style="font-size:${size}px;">${size}</i>`).join('');
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response(sizes));
  const { detail } = open('https://shop.example/7.html');
  await expect.poll(() => detail()).toContain('>33<');
  expect([...detail().matchAll(/font-size:(.*?);/g)].map(([, size]) => size)).toEqual([
    '8px',
    '0.120000rem',
    '0.160000rem',
    '0.426667rem',
    '33px',
  ]);
});

const OTHER = 'src="/www/images/my/logo.png"';
const PICTURE = `title="" ${OTHER}`;
test.each([
  ['<p title="" style="width: 710px; height: 10px; padding: 20px"></p>', '300×50'],
  ['<p title="" style="width: 60px; height: 10px; padding: 20px"></p>', '100×50'],
  [`<img ${PICTURE} style="width: 750px; height: 750px">`, '300×300'],
  [`<div style="width: 750px"><img ${PICTURE} style="width: 100%; height: 750px"></div>`, '300×300'],
  [`<img ${PICTURE} style="width: 30px; height: 20px">`, '30×20'],
  [`<img ${PICTURE} style="width: 120px; height: 80px">`, '120×80'],
  [`<img ${PICTURE} width="120" height="80">`, '120×80'],
  [`<img ${PICTURE} style="height: 20px">`, '20×20'],
  [`<img ${PICTURE} style="width: 600pt; height: 600pt">`, '300×300'],
  [`<p style="width: 20%"><img ${PICTURE} width="80" height="80"></p>`, '60×60'],
  [`<p style="text-indent: 2em"><img ${PICTURE} width="750"></p>`, '300×300'],
  [`<p><img ${PICTURE} width="300" style="float: left">${'字'.repeat(99)}</p>`, '150×150'],
  ['<p title="" style="margin-left: 225pt; height: 50px">公交集团</p>', '180×50'],
  [
    '<div style="width: 750px"><p title="" style="float: left; width: 375px; height: 250px"></p></div>',
    '150×100',
  ],
  [`<div style="width: 480px"><img ${PICTURE}><img ${OTHER}></div>`, '150×150'],
  ['<div style="width: 750px; padding: 0 150px"><p title="" style="height: 50px"></p></div>', '180×50'],
  [`<div style="display: flex"><p><img ${OTHER}></p><p><img ${PICTURE}></p></div>`, '150×150'],
  [`<div style="display: flex"><img ${OTHER}><img ${PICTURE}></div>`, '150×150'],
  [
    `<div style="display: flex"><b><img ${PICTURE} width="80" height="80"></b><p>${'字'.repeat(99)}</p></div>`,
    '80×80',
  ],
  [
    `<div style="display: flex"><b><img ${PICTURE} width="120"><br>茶农</b><p>${'字'.repeat(99)}</p></div>`,
    '120×120',
  ],
  [`<div style="display: flex"><img ${PICTURE} width="300"><p style="flex: 1">茶</p></div>`, '150×150'],
  [
    `<div style="display: flex"><b style="width: 100%"><img ${PICTURE} style="width: 100%"></b><p style="width: 100%">茶</p></div>`,
    '150×150',
  ],
  [
    `<div style="display: flex"><b style="flex: 2"><img ${PICTURE} style="width: 100%"></b><p style="flex: 1">茶</p></div>`,
    '200×200',
  ],
  [
    `<div style="display: flex"><b style="flex: 1"><img ${PICTURE} style="width: 100%"></b><p>${'字'.repeat(99)}</p></div>`,
    '150×150',
  ],
  [
    `<div style="display: flex"><b><u style="display: inline-block; width: 45px"><img ${PICTURE} style="width: 100%"></u></b><p>茶</p></div>`,
    '45×45',
  ],
  [
    `<div style="display: flex"><b style="width: 10%">01</b><b style="width: 90%"><img ${PICTURE} style="width: 100%"></b></div>`,
    '270×270',
  ],
  ['<div style="width: 750px"><p title="" style="margin: 0; padding-top: 250px"></p></div>', '300×100'],
  [`<table><tr><td><img ${PICTURE} width="50"></td><td>${'字'.repeat(99)}</td></tr></table>`, '50×50'],
  [
    '<div style="display: flex"><p title="" style="width: 500px; height: 50px"></p><p style="width: 250px"></p></div>',
    '200×50',
  ],
  ['<div style="overflow-x: auto"><p title="" style="width: 900px; height: 50px"></p></div>', '900×50'],
  [
    '<table title="" width="750"><tr><td width="500">规格</td><td width="250" height="50">价格</td></tr></table>',
    '300×56',
  ],
  [`<table><tr><td><img ${PICTURE} width="750"></td></tr></table>`, '294×294'],
])('on a narrow phone %s takes %s', async (markup, size) => {
  const { block } = open('', { markup });
  block.style.width = '300px';
  const shown = () => block.shadowRoot!.querySelector<HTMLElement>('[title]');
  await expect.poll(() => shown() && `${shown()!.offsetWidth}×${shown()!.offsetHeight}`).toBe(size);
  expect(block.shadowRoot!.querySelector('#detail_div')!.scrollWidth).toBe(300);
});

test.each([
  ['一、先到先得\n二、<b>每人限一份</b>', 2],
  ['先到\n<u>先得</u><br>', 1],
])('%s has %i lines', async (markup, lines) => {
  const { block } = open('', { markup });
  block.style.lineHeight = '20px';
  await expect.poll(() => block.offsetHeight).toBe(20 * lines);
});

test('a table that cannot shrink can be pushed aside', async () => {
  const { block } = open('', {
    markup: '<table><tr><td><p style="width: 600px">规格</p></td><td>价格</td></tr></table>',
  });
  const cell = () => block.shadowRoot!.querySelector('td:last-child');
  await expect.poll(cell).toBeTruthy();
  block.shadowRoot!.querySelector('#detail_div')!.scrollLeft = 600;
  expect(cell()!.getBoundingClientRect().right).toBeLessThan(innerWidth);
});

test('what users write has no links', async () => {
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response('<p><a href="https://a.example">请登录</a></p>'));
  const { detail } = open('https://shop.example/7.html', { unlinked: true });
  await expect.poll(() => detail()).toContain('<p>请登录</p>');
});

test('what did not come, comes when the page is refreshed', async () => {
  const { readDocument } = window;
  window.readDocument = undefined;
  const scripts = vi.spyOn(document.head, 'append').mockImplementation((script) => {
    (script as HTMLScriptElement).onerror!(new Event('error'));
  });
  const fetches = vi
    .spyOn(window, 'fetch')
    .mockRejectedValueOnce(new TypeError('offline'))
    .mockResolvedValue(new Response('<p>茶</p>'));
  const { detail } = open('https://shop.example/7.html');
  await expect.poll(() => fetches.mock.calls).toHaveLength(1);
  fire(new PageRefreshEvent());
  await expect.poll(() => scripts.mock.calls).toHaveLength(1);
  window.readDocument = readDocument;
  fire(new PageRefreshEvent());
  await expect.poll(detail).toContain('<p>茶</p>');
});

test('a late answer for earlier goods does not replace the later ones', async () => {
  let answerFirst!: (reply: Response) => void;
  const fetches = vi
    .spyOn(window, 'fetch')
    .mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
    .mockResolvedValueOnce(new Response('后来的'));
  const { block, detail } = open('https://shop.example/1.html');
  await expect.poll(() => fetches.mock.calls).toHaveLength(1);
  block.address = 'https://shop.example/2.html';
  await expect.poll(() => detail()).toContain('后来的');
  answerFirst(new Response('先前的'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(detail()).toContain('后来的');
});
