import { afterEach, expect, test, vi } from 'vitest';
import { pc_func } from './pc_func';

afterEach(() => {
  window.callBackViewState = undefined;
  sessionStorage.clear();
  vi.restoreAllMocks();
});

test('a page that the browser has kept hears once that it is shown, and opens the next one in its place above', async () => {
  const forward = vi.spyOn(history, 'forward').mockReturnValue();
  const states: number[] = [];
  window.callBackViewState = (state) => {
    states.push(state);
    pc_func.Goto('Line.html?ID=7');
  };
  pc_func.ready();
  dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
  document.dispatchEvent(new Event('visibilitychange'));
  dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));

  await expect.poll(() => forward.mock.calls).toHaveLength(1);
  expect(states).toEqual([3]);
  expect(Object.values({ ...sessionStorage })).toEqual(['Line.html?ID=7']);
});
