import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { KQRechargeTextBox } from './KQRechargeTextBox';

afterEach(() => document.body.replaceChildren());

/** A box in which somebody has typed; "|" is where the caret goes before the rest. */
async function typeInto(text: string, rest = '') {
  const row = new KQRechargeTextBox();
  document.body.append(row);
  await row.updateComplete;
  const box = row.renderRoot.querySelector('input')!;
  await userEvent.type(box, text.replace('|', ''));
  if (text.includes('|')) box.setSelectionRange(text.indexOf('|'), text.indexOf('|'));
  if (rest) await userEvent.keyboard(rest);
  const caret = box.selectionStart!;
  return { phone: row.phone, shown: `${box.value.slice(0, caret)}|${box.value.slice(caret)}` };
}

test.each([
  ['typed', '13800138000', '', '138 0013 8000|'],
  ['one digit too many', '138001380001', '', '138 0013 8000|'],
  ['a digit put into a full box', '138 |0013 8000', '9', '138| 0013 8000'],
  ['a digit taken out', '138 00|13 8000', '{Backspace}', '138 0|138 000'],
  ['and another put in', '138 0|138 000', '5', '138 05|13 8000'],
  ['back over a blank', '138 |0013 8000', '{Backspace}', '138| 0013 8000'],
])('%s', async (_, typed, rest, shown) => {
  const result = await typeInto(typed, rest);
  expect(result).toEqual({ phone: shown.replace(/\D/g, ''), shown });
});

test('a number from the address book may come with the code of the country', async () => {
  const row = new KQRechargeTextBox();
  document.body.append(row);
  await row.updateComplete;
  const box = row.renderRoot.querySelector('input')!;
  box.focus();
  document.execCommand('insertText', false, '+86 138-0013-8000');
  expect([row.phone, box.value]).toEqual(['13800138000', '138 0013 8000']);
});
