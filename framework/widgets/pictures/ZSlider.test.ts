import { html, render } from 'lit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../../runtime/visit';
import '../styles/theme.css';
import { ZSlider } from './ZSlider';

let slider: ZSlider;
let changes: number[];

beforeEach(() => {
  slider = new ZSlider();
  changes = [];
  slider.addEventListener('slide-change', (event) => changes.push((event as CustomEvent<number>).detail));
});

afterEach(() => slider.remove());

/** The slides have a style of their own, as buttons do. */
async function fill(...names: string[]): Promise<void> {
  render(html`${names.map((name) => html`<p style="all: unset; height: 100px">${name}</p>`)}`, slider);
  document.body.replaceChildren(slider);
  await slider.updateComplete;
  await expect.poll(() => shown()).toEqual([names[0]]);
}

/** What a user sees of the slides, from left to right. */
function shown(): string[] {
  const frame = slider.getBoundingClientRect();
  return [...slider.children]
    .map((slide) => ({ name: slide.textContent!, box: slide.getBoundingClientRect() }))
    .filter(
      ({ box }) => box.right > frame.left + 1 && box.left < frame.right - 1 && box.top < frame.bottom - 1,
    )
    .sort((one, other) => one.box.left - other.box.left)
    .map(({ name }) => name);
}

const track = () => slider.shadowRoot!.querySelector<HTMLElement>('.track')!;

/** What a finger touches in the middle. */
const touched = () => document.elementFromPoint(200, slider.getBoundingClientRect().top + 50)!;

function point(type: string, clientX: number, target: Element = track()): void {
  target.dispatchEvent(new PointerEvent(type, { clientX, pointerId: 1, bubbles: true, composed: true }));
}

function drag(by: number): void {
  vi.spyOn(track(), 'setPointerCapture').mockImplementation(() => {});
  point('pointerdown', 200, touched());
  point('pointermove', 200 + by / 2);
  point('pointermove', 200 + by);
}

test('a swipe shows the neighbour on either side, also where two slides make the loop', async () => {
  slider.loop = true;
  await fill('甲', '乙');
  drag(100);
  expect(shown()).toEqual(['乙', '甲']);
  point('pointerup', 300);
  await expect.poll(() => changes).toEqual([1]);
  expect(shown()).toEqual(['乙']);
  drag(-100);
  expect(shown()).toEqual(['乙', '甲']);
  point('pointerup', 100);
  await expect.poll(() => changes).toEqual([1, 0]);
});

test('a short move, or one that becomes a scroll of the page, changes nothing', async () => {
  await fill('甲', '乙');
  drag(-15);
  point('pointerup', 185);
  drag(-100);
  point('pointercancel', 100);
  await new Promise((done) => setTimeout(done, 600));
  expect(shown()).toEqual(['甲']);
  expect(changes).toEqual([]);
});

test('it plays while the page is in front, one step each time, however often it is filled', async () => {
  slider.loop = true;
  slider.interval = 500;
  await fill('甲', '乙', '丙');
  await fill('甲', '乙', '丙', '丁');
  await expect.poll(() => changes).toEqual([1, 2, 3, 0]);
  endVisit();
  await new Promise((done) => setTimeout(done, 1200));
  expect(changes.length).toBeLessThanOrEqual(5);
  const before = changes.length;
  beginVisit();
  await expect.poll(() => changes.length).toBeGreaterThan(before);
});

test('one slide stands still and has no indicator', async () => {
  slider.interval = 100;
  await fill('甲');
  drag(-100);
  await new Promise((done) => setTimeout(done, 300));
  expect(shown()).toEqual(['甲']);
  expect(slider.shadowRoot!.querySelector('.dots')).toBeNull();
});

test('a tap and a second flick count while the slides still glide', async () => {
  await fill('甲', '乙', '丙');
  drag(-100);
  point('pointerup', 100);
  for (const glide of track().getAnimations()) glide.currentTime = 200;
  expect(touched().textContent).toBe('乙');
  point('pointerdown', 200, touched());
  point('pointerup', 200);
  drag(-100);
  point('pointerup', 100);
  await expect.poll(() => changes).toEqual([2]);
});
