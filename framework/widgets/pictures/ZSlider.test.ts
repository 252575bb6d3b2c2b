import { html, render } from 'lit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../../page/visit';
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

async function fill(...names: string[]): Promise<void> {
  render(html`${names.map((name) => html`<p style="margin: 0; height: 100px">${name}</p>`)}`, slider);
  document.body.replaceChildren(slider);
  await slider.updateComplete;
  await vi.waitFor(() => expect(shown()).toEqual([names[0]]));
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

function point(type: string, clientX: number): void {
  track().dispatchEvent(new PointerEvent(type, { clientX, pointerId: 1, bubbles: true }));
}

function drag(by: number): void {
  vi.spyOn(track(), 'setPointerCapture').mockImplementation(() => {});
  point('pointerdown', 200);
  point('pointermove', 200 + by / 2);
  point('pointermove', 200 + by);
}

test('a swipe shows the neighbour on either side, also where two slides make the loop', async () => {
  slider.loop = true;
  await fill('甲', '乙');
  drag(100);
  expect(shown()).toEqual(['乙', '甲']);
  point('pointerup', 300);
  await vi.waitFor(() => expect(changes).toEqual([1]));
  expect(shown()).toEqual(['乙']);
  drag(-100);
  expect(shown()).toEqual(['乙', '甲']);
  point('pointerup', 100);
  await vi.waitFor(() => expect(changes).toEqual([1, 0]));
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
  await vi.waitFor(() => expect(changes).toEqual([1, 2, 3, 0]), 4000);
  endVisit();
  await new Promise((done) => setTimeout(done, 1200));
  expect(changes.length).toBeLessThanOrEqual(5);
  const before = changes.length;
  beginVisit();
  await vi.waitFor(() => expect(changes.length).toBeGreaterThan(before), 2000);
});

test('one slide stands still and has no indicator', async () => {
  slider.interval = 100;
  await fill('甲');
  drag(-100);
  await new Promise((done) => setTimeout(done, 300));
  expect(shown()).toEqual(['甲']);
  expect(slider.shadowRoot!.querySelector('.dots')).toBeNull();
});

test('each of two quick flicks counts', async () => {
  await fill('甲', '乙', '丙');
  for (const _ of [1, 2]) {
    drag(-100);
    point('pointerup', 100);
  }
  await vi.waitFor(() => expect(changes).toEqual([2]));
});
