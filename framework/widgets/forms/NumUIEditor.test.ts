import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { listen } from '../../runtime/eventBus';
import { ToastEvent } from '../../runtime/events';
import { withValues } from '../../runtime/withValues';
import { NumUIEditor } from './NumUIEditor';
import '../styles/theme.css';

let editor: NumUIEditor;
let changes: number[];
let toasts: string[];

listen(ToastEvent, ({ text }) => toasts.push(text));

beforeEach(() => {
  changes = [];
  toasts = [];
  editor = withValues(new NumUIEditor(), { value: 1 });
  editor.addEventListener('value-change', (event) => changes.push((event as CustomEvent<number>).detail));
  document.body.replaceChildren(editor);
});

const plus = page.getByRole('button', { name: '增加' });
const minus = page.getByRole('button', { name: '减少' });
const box = page.getByRole('textbox', { name: '数量' });

test('the buttons stop at the limits', async () => {
  editor.maximum = 2;
  for (const button of [plus, plus, minus, minus]) await userEvent.click(button);
  expect(changes).toEqual([2, 1]);
  expect(toasts).toEqual(['库存不足']);
});

test.each([
  { maximum: 10, quota: 2, limit: 2, reason: '限购2件' },
  { maximum: 10, quota: 20, limit: 10, reason: '库存不足' },
  { maximum: 10, quota: 0, limit: 10, reason: '库存不足' },
  { maximum: -1, quota: 3, limit: 3, reason: '限购3件' },
])('$maximum in stock, $quota for each: $limit at most', async ({ maximum, quota, limit, reason }) => {
  withValues(editor, { maximum, quota });
  await userEvent.fill(box, String(limit));
  await userEvent.fill(box, String(limit + 1));
  expect(toasts).toEqual([reason]);
  expect(editor.value).toBe(limit);
  await expect.element(box).toHaveValue(String(limit));
});

test('a box that is left without a number holds the lowest', async () => {
  await userEvent.fill(box, '5');
  for (const text of ['', '0', 'abc', '1e3']) {
    editor.setEditorValue(5);
    await editor.updateComplete;
    await userEvent.fill(box, text);
    expect(editor.value).toBe(5);
    await userEvent.tab();
    await expect.element(box).toHaveValue('1');
  }
});

test('a finger that rests on a key orders no more than anybody needs', async () => {
  await userEvent.fill(box, '9'.repeat(24));
  await expect.element(box).toHaveValue('9999');
  expect(changes).toEqual([9999]);
});

test('a number above a new limit comes down to it, unless nothing is left', async () => {
  editor.setEditorValue(5);
  editor.maximum = 3;
  await editor.updateComplete;
  expect(editor.value).toBe(3);
  editor.maximum = 0;
  await editor.updateComplete;
  expect(editor.value).toBe(3);
});
