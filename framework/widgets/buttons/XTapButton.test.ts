import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { withValues } from '../../runtime/withValues';
import { XTapButton } from './XTapButton';

afterEach(() => document.body.replaceChildren());

test.each([
  [{}, 3],
  [{ disabled: true }, 0],
  [{ busy: true }, 0],
])('with %s, a tap, Enter held down and the space key count %i times', async (properties, times) => {
  const onClick = vi.fn();
  const button = withValues(new XTapButton(), properties);
  button.innerHTML = '<b>付款</b>';
  button.addEventListener('click', onClick);
  document.body.append(button);
  await button.updateComplete;
  await userEvent.click(button.querySelector('b')!, { force: true });
  button.focus();
  await userEvent.keyboard('{Enter>3/} ');
  expect(onClick).toHaveBeenCalledTimes(times);
});

test('who has sent something with a key can send it again', async () => {
  const act = vi.fn(() => new Promise((done) => setTimeout(done, 50)));
  const button = withValues(new XTapButton(), { act });
  document.body.append(button);
  await button.updateComplete;
  button.focus();
  for (const times of [1, 2]) {
    await userEvent.keyboard('{Enter}');
    expect(act).toHaveBeenCalledTimes(times);
    await expect.poll(() => button.busy).toBe(false);
  }
});
