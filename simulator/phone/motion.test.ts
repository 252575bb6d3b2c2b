/*
 * Runs a real move in a browser page and asks the layout what lies under a tap, before and after
 * the move settles.
 */
import { expect, test } from 'vitest';
import { move } from './motion';
import { PhoneScreen } from './PhoneScreen';

test('nothing on the screen takes a tap while a page moves', async () => {
  const screen = new PhoneScreen();
  screen.innerHTML = '<button>付款</button>';
  screen.style.height = '100px';
  document.body.append(screen);
  await screen.updateComplete;
  const button = screen.querySelector('button')!;
  const tapped = () => {
    const { x, y } = button.getBoundingClientRect();
    return document.elementFromPoint(x + 5, y + 5);
  };
  const here = { transform: 'none' };
  // Start and end are the same, so the button stays put and a missed tap can come from the blocked
  // screen alone.
  const arrived = move(button, here, here);
  expect(tapped()).not.toBe(button);
  await arrived;
  expect(tapped()).toBe(button);
  screen.remove();
});
