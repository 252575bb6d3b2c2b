import { html, render } from 'lit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { withValues } from '../../runtime/withValues';
import '../styles/theme.css';
import { MyDialogOverlay } from './MyDialogOverlay';
import { PopupWindow } from './PopupWindow';

let overlay: MyDialogOverlay;

beforeEach(() => {
  overlay = new MyDialogOverlay();
  render(html`<p style="margin: 0; height: 100px; background: white">内容</p>`, overlay);
});

afterEach(() => overlay.remove());

const content = () => overlay.querySelector('p')!;
const dialog = () => overlay.shadowRoot!.querySelector('dialog')!;

/** Presses at one place of the screen and lets go at another. */
function drag(from: Element, to: Element): void {
  const init = { bubbles: true, composed: true };
  from.dispatchEvent(new PointerEvent('pointerdown', init));
  to.dispatchEvent(new PointerEvent('pointerup', init));
  // A browser sends the click to what holds both.
  (from === to ? from : dialog()).dispatchEvent(new MouseEvent('click', init));
}

test('it is in the page only while it is shown, and can be shown again', async () => {
  for (let time = 0; time < 2; time++) {
    await overlay.showOverlay();
    expect(overlay.shown).toBe(true);
    await expect.poll(() => content().getBoundingClientRect().bottom).toBe(innerHeight);
    await overlay.hideOverlay();
    expect([overlay.shown, overlay.isConnected]).toEqual([false, false]);
  }
});

test('hiding does nothing until the dialog is fully shown', async () => {
  const showing = overlay.showOverlay();
  await overlay.hideOverlay();
  await showing;
  expect(overlay.shown).toBe(true);
});

test('only a panel that stands takes taps', async () => {
  const tapped = () => document.elementFromPoint(innerWidth / 2, innerHeight - 50);
  const showing = overlay.showOverlay();
  await overlay.updateComplete;
  // As high as it will stand.
  for (const animation of dialog().getAnimations({ subtree: true })) animation.finish();
  expect(tapped()).not.toBe(content());
  await showing;
  expect(tapped()).toBe(content());
  overlay.hideOverlay();
  expect(tapped()).not.toBe(content());
});

test('a long popup scrolls between its title and its button', async () => {
  overlay = withValues(new PopupWindow(), { label: '选择规格' });
  overlay.innerHTML = '<p style="height: 2000px">内容</p><button slot="foot">立即购买</button>';
  await overlay.showOverlay();
  const title = overlay.shadowRoot!.querySelector('h2')!.getBoundingClientRect();
  const button = overlay.querySelector('button')!.getBoundingClientRect();
  expect(title.top).toBeGreaterThan(0);
  expect(button.bottom).toBeLessThanOrEqual(innerHeight);
  const middle = content().assignedSlot!.parentElement!;
  middle.scrollTo(0, 9999);
  expect(content().getBoundingClientRect().bottom).toBeLessThanOrEqual(button.top);
});

test('a tap on the mask hides it only when that is allowed, and only when it begins and ends there', async () => {
  await overlay.showCentered();
  drag(dialog(), dialog());
  await new Promise((done) => setTimeout(done, 300));
  expect(overlay.shown).toBe(true);

  overlay.maskTapHides = true;
  drag(content(), dialog());
  drag(dialog(), content());
  drag(content(), content());
  await new Promise((done) => setTimeout(done, 300));
  expect(overlay.shown).toBe(true);

  drag(dialog(), dialog());
  await expect.poll(() => overlay.isConnected).toBe(false);
});

test('the white between the widgets of a popup is no mask', async () => {
  overlay = withValues(new PopupWindow(), { label: '优惠券', maskTapHides: true });
  overlay.innerHTML = '<p style="margin: 50px">内容</p>';
  await overlay.showOverlay();
  const { left, top } = content().getBoundingClientRect();
  await userEvent.click(dialog(), { position: { x: left - 20, y: top - 20 } });
  await new Promise((done) => setTimeout(done, 300));
  expect(overlay.shown).toBe(true);
  await userEvent.click(dialog(), { position: { x: 20, y: 20 } });
  await expect.poll(() => overlay.isConnected).toBe(false);
});

test('it can be closed where the browser plays no animation to its end', async () => {
  const endless = { finished: new Promise(() => {}) } as unknown as Animation;
  const animations = vi.spyOn(Element.prototype, 'getAnimations').mockReturnValue([endless]);
  await overlay.showOverlay();
  await overlay.hideOverlay();
  expect(overlay.isConnected).toBe(false);
  animations.mockRestore();
});

test('Escape hides it, and the page behind stands still meanwhile', async () => {
  await overlay.showOverlay();
  expect(getComputedStyle(document.documentElement).overflowY).toBe('hidden');
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => overlay.isConnected).toBe(false);
  expect(getComputedStyle(document.documentElement).overflowY).toBe('auto');
});

test('a dialog that is taken from the page while it is shown can be shown again', async () => {
  await overlay.showOverlay();
  overlay.remove();
  expect(overlay.shown).toBe(false);
  await overlay.showOverlay();
  expect(overlay.shown).toBe(true);
});
