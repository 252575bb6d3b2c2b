const still = matchMedia('(prefers-reduced-motion: reduce)');

/** Moves an element and settles when it has arrived, also where the browser draws nothing. */
export function move(element: HTMLElement, from: Keyframe, to: Keyframe, duration = 280): Promise<void> {
  if (still.matches) return Promise.resolve();
  const motion = element.animate([from, to], { duration, easing: 'cubic-bezier(.2,.8,.3,1)', fill: 'both' });
  return new Promise((arrive) => {
    setTimeout(() => {
      motion.cancel();
      arrive();
    }, duration);
  });
}
