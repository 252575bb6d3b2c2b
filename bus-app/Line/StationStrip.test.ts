import { afterEach, expect, test } from 'vitest';
import { StationStrip } from './StationStrip';

const stops = Array.from({ length: 30 }, (_, index) => ({
  id: `${index}`,
  name: `${index}站`,
  longitude: '',
  latitude: '',
  serial: '',
}));

afterEach(() => document.body.replaceChildren());

test('the strip goes to the station where the user waits, but never from under a finger', async () => {
  const strip = new StationStrip();
  strip.stops = stops;
  strip.style.cssText = 'display: block; --px: 0.5px';
  document.body.append(strip);
  strip.stationId = '25';
  await expect.poll(() => strip.scrollLeft).toBeGreaterThan(0);
  strip.stationId = '0';
  await expect.poll(() => strip.scrollLeft).toBe(0);

  strip.renderRoot
    .querySelector('.station')!
    .dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  strip.scrollLeft = 40;
  strip.stationId = '24';
  await strip.updateComplete;
  await new Promise((done) => setTimeout(done, 300));
  expect(strip.scrollLeft).toBe(40);
});

test('who waits where a loop begins and ends has all its buses before them', async () => {
  const strip = new StationStrip();
  strip.stops = [...stops.slice(0, 5), stops[0]!];
  strip.markers = [2, 9].map((place) => ({ key: place, place, count: 1, isLastBus: false }));
  document.body.append(strip);
  const gone = async (stationId: string) => {
    strip.stationId = stationId;
    await strip.updateComplete;
    return strip.renderRoot.querySelectorAll('.gone').length;
  };
  expect(await gone('0')).toBe(0);
  expect(await gone('3')).toBe(1);
});
