import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import '../styles/theme.css';
import { XSlideBar } from './XSlideBar';

async function addRow(): Promise<{ bar: XSlideBar; scroller: HTMLElement; content: HTMLElement }> {
  const bar = new XSlideBar();
  bar.innerHTML = '<p style="margin: 0; height: 60px">收藏</p>';
  document.body.append(bar);
  await bar.updateComplete;
  return { bar, scroller: bar.shadowRoot!.querySelector('.row')!, content: bar.querySelector('p')! };
}

const touch = (content: HTMLElement) =>
  content.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, composed: true }));

test('an open row closes by a tap on it, which does nothing else, or when another one is touched', async () => {
  const [first, second] = [await addRow(), await addRow()];
  const onTap = vi.fn();
  first.content.addEventListener('click', onTap);

  first.content.click();
  expect(onTap).toHaveBeenCalledTimes(1);
  first.scroller.scrollLeft = 75;
  first.content.click();
  await expect.poll(() => first.scroller.scrollLeft).toBe(0);
  expect(onTap).toHaveBeenCalledTimes(1);

  touch(first.content);
  first.scroller.scrollLeft = 75;
  touch(second.content);
  await expect.poll(() => first.scroller.scrollLeft).toBe(0);
});

test('its button acts once until that has ended; then the row shuts', async () => {
  const { bar, scroller } = await addRow();
  let end = () => {};
  bar.act = vi.fn(() => new Promise<void>((resolve) => (end = resolve)));
  scroller.scrollLeft = 75;
  const button = bar.shadowRoot!.querySelector('button')!;
  await userEvent.dblClick(button);
  expect(bar.act).toHaveBeenCalledTimes(1);
  expect(scroller.scrollLeft).toBeGreaterThan(0);
  end();
  await expect.poll(() => scroller.scrollLeft).toBe(0);
  expect(button.disabled).toBe(false);
});
