const still = matchMedia('(prefers-reduced-motion: reduce)');

/** How many pages and sheets are on their way. */
let underWay = 0;

/** While one is, the screen takes no tap: the second of two quick ones is not meant for what the first has opened. */
function count(change: 1 | -1): void {
  underWay += change;
  document.querySelector<HTMLElement>('phone-screen')!.style.pointerEvents = underWay ? 'none' : '';
}

/** Moves a page or a sheet and settles when it has arrived, also where the browser draws nothing. */
export function move(element: HTMLElement, from: Keyframe, to: Keyframe, duration = 280): Promise<void> {
  if (still.matches) return Promise.resolve();
  const motion = element.animate([from, to], { duration, easing: 'cubic-bezier(.2,.8,.3,1)', fill: 'both' });
  count(1);
  return new Promise((arrive) => {
    setTimeout(() => {
      motion.cancel();
      count(-1);
      arrive();
    }, duration);
  });
}
