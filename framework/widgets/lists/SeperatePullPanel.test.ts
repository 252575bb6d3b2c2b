import { html } from 'lit';
import { beforeEach, expect, test } from 'vitest';
import { SeperatePullPanel } from './SeperatePullPanel';
import '../styles/theme.css';

const asked: string[] = [];
let panel: SeperatePullPanel<number, number>;

/** A list whose pages have ten items each; the rows fill the screen. */
const provider = (name: string, total: number) => async (index: number) => {
  asked.push(`${name}${index}`);
  const items = Array.from(
    { length: Math.min(10, total - (index - 1) * 10) },
    (_, place) => index * 10 + place,
  );
  return { items, total };
};

beforeEach(() => {
  asked.length = 0;
  panel = new SeperatePullPanel();
  panel.row = () => html`<p style="height: 100px">自己的</p>`;
  panel.recommended = {
    title: '猜你喜欢',
    load: provider('recommended', 11),
    row: () => html`<p style="height: 200px">推荐的</p>`,
  };
  document.body.replaceChildren(panel);
});

const scrollToEnd = () => scrollTo(0, document.documentElement.scrollHeight);

test('goods follow where the own list ends, and both start anew after a pull-down', async () => {
  panel.pageProvider = provider('own', 12);
  await panel.reloadFirstPage();
  for (const next of ['own2', 'recommended1', 'recommended2']) {
    scrollToEnd();
    await expect.poll(() => asked.at(-1)).toBe(next);
  }
  await expect.poll(() => panel.textContent.match(/推荐的/g)).toHaveLength(11);
  expect(panel.shadowRoot!.textContent).toContain('猜你喜欢');
  scrollTo(0, 0);
  window.onRefresh!();
  await expect.poll(() => asked.at(-1)).toBe('own1');
  await expect.poll(() => panel.textContent).not.toContain('推荐的');
});

test('an empty list is said to be empty above the goods', async () => {
  panel.pageProvider = provider('own', 0);
  await panel.reloadFirstPage();
  await expect.poll(() => asked).toContain('recommended1');
  expect(panel.shadowRoot!.querySelector('no-data')).not.toBeNull();
});

test('goods that do not come leave the empty list what it is', async () => {
  panel.pageProvider = provider('own', 0);
  const load = async (index: number) => void asked.push(`failed${index}`);
  panel.recommended = { ...panel.recommended!, load };
  await panel.reloadFirstPage();
  await expect.poll(() => asked).toContain('failed1');
  await expect.poll(() => panel.shadowRoot!.querySelector('footer')).toBeNull();
  expect(panel.shadowRoot!.textContent).not.toContain('重试');
});

test('the goods can be switched off', async () => {
  panel.recommended = undefined;
  panel.pageProvider = provider('own', 1);
  await panel.reloadFirstPage();
  await new Promise((done) => setTimeout(done, 100));
  expect(asked).toEqual(['own1']);
});
