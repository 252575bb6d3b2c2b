import { fire, listen } from './eventBus';

class UserTouch {}

/** In milliseconds. A press and the click that comes of it are one touch. */
const TAP = 1000;
let pressedAt = -TAP;

function hear({ type, timeStamp }: Event): void {
  if (type !== 'click') pressedAt = timeStamp;
  else if (timeStamp - pressedAt < TAP) return;
  fire(new UserTouch());
}

// Screen readers only click, and keyboards scroll without that.
for (const type of ['pointerdown', 'keydown', 'click']) addEventListener(type, hear, true);

/** Runs something whenever the user does something on the page, before all else hears of it. Gives what ends this. */
export const onTouch = (run: () => void): (() => void) => listen(UserTouch, run);

/** As onTouch, but only once. */
export function onNextTouch(run: () => void): void {
  const stop = onTouch(() => {
    stop();
    run();
  });
}
