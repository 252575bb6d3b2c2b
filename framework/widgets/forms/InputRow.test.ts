import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { listen } from '../../runtime/eventBus';
import { ToastEvent } from '../../runtime/events';
import { withValues } from '../../runtime/withValues';
import { InputRow } from './InputRow';

afterEach(() => document.body.replaceChildren());

const place = (properties: Partial<InputRow>) => {
  const row = withValues(new InputRow(), properties);
  document.body.append(row);
  return row;
};
const clearButton = page.getByRole('button', { name: '清空' });

test('the clear button stands there while there is a text, empties it and lets the user go on', async () => {
  const row = place({ label: '姓名' });
  const changes = vi.fn();
  row.addEventListener('input', () => changes(row.value));
  const box = page.getByRole('textbox', { name: '姓名' });
  await userEvent.type(box, '  ');
  await expect.element(clearButton).not.toBeInTheDocument();
  await userEvent.type(box, '小满 ');
  expect(row.text).toBe('小满');
  await userEvent.click(clearButton);
  expect(changes).toHaveBeenLastCalledWith('');
  await userEvent.keyboard('林');
  expect(row.value).toBe('林');
  expect(row.shadowRoot!.activeElement).toBe(box.element());
});

test('says what is wrong with the text', async () => {
  const toasts: string[] = [];
  const end = listen(ToastEvent, ({ text }) => toasts.push(text));
  const row = place({ label: '电话', check: (text) => (text ? undefined : '请输入手机号码') });
  await row.updateComplete;
  expect(row.isRight()).toBe(false);
  row.value = '13800001234';
  expect(row.isRight()).toBe(true);
  expect(toasts).toEqual(['请输入手机号码']);
  end();
});

test('a label is whole on a phone that enlarges all letters', async () => {
  const row = place({ label: '身份证号' });
  // Words get wider then, and an em does not.
  row.style.letterSpacing = '0.3em';
  await row.updateComplete;
  const label = row.shadowRoot!.querySelector('.label')!;
  expect(label.scrollWidth).toBe(label.clientWidth);
});
