import { fire, listen } from './eventBus';

class UserTouch {}

/** In milliseconds: a press and the click that comes of it are one touch. */
const TAP = 1000;
let pressedAt = -TAP;

function hear({ type, timeStamp }: Event): void {
  const isPress = type !== 'click';
  const isSameTouch = !isPress && timeStamp - pressedAt < TAP;
  pressedAt = isPress ? timeStamp : -TAP;
  if (!isSameTouch) fire(new UserTouch());
}

/** Runs something whenever the user does something on the page, before all else hears of it. Gives what ends this. */
export function onTouch(run: () => void): () => void {
  // Screen readers only click, and keyboards scroll without that. However often it is added, a listener hears once.
  for (const type of ['pointerdown', 'keydown', 'click']) addEventListener(type, hear, true);
  return listen(UserTouch, run);
}

/** As onTouch, but only once. */
export function onNextTouch(run: () => void): void {
  const stop = onTouch(() => {
    stop();
    run();
  });
}
