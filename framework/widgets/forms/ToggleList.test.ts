import { html, render } from 'lit';
import { beforeEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { ToggleItem } from './ToggleItem';
import { ToggleList, type ToggleSelectEvent } from './ToggleList';

let list: ToggleList;
let chosen: unknown[];

beforeEach(() => {
  list = new ToggleList();
  chosen = [];
  list.addEventListener('toggle-select', (event) => {
    const { item, index } = (event as ToggleSelectEvent).detail;
    chosen.push([item.value, index]);
  });
  const item = (value: string) => html`<toggle-item .value=${value}><b>${value}</b></toggle-item>`;
  render(html`${['支付宝', '微信'].map(item)}`, list);
  document.body.replaceChildren(list);
});

const items = () => [...list.querySelectorAll<ToggleItem>('toggle-item')];
const selected = () => items().map((item) => item.selected);

test('a tap chooses one item, and tells so also when it was chosen before', async () => {
  for (const index of [1, 0, 0]) await userEvent.click(list.querySelectorAll('b')[index]!);
  expect(chosen).toEqual([
    ['微信', 1],
    ['支付宝', 0],
    ['支付宝', 0],
  ]);
  expect(selected()).toEqual([true, false]);
  list.unselectAll();
  expect(selected()).toEqual([false, false]);
});

test('it works with the keyboard and says what is chosen', async () => {
  items()[1]!.focus();
  await userEvent.keyboard(' ');
  expect(chosen).toEqual([['微信', 1]]);
  await items()[1]!.updateComplete;
  expect(items().map((item) => item.getAttribute('aria-checked'))).toEqual(['false', 'true']);
});
