import { expect, test, vi } from 'vitest';
import { onTouch } from './onTouch';

test.each([
  ['a finger', ['pointerdown', 'click'], 1],
  ['a screen reader', ['click'], 1],
  ['a screen reader after a finger', ['pointerdown', 'click', 'click'], 2],
  ['a key that scrolls', ['keydown'], 1],
])('%s sends %s: touches', (_, types, count) => {
  const run = vi.fn();
  const stop = onTouch(run);
  for (const type of types) dispatchEvent(new Event(type));
  stop();
  expect(run).toHaveBeenCalledTimes(count);
});
