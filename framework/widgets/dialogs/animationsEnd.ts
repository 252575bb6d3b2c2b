import { within } from '../../runtime/within';

/** Ends with the animations in the element, and in time where the browser does not play them, as in a covered page. */
export async function animationsEnd(element: Element): Promise<void> {
  const animations = element.getAnimations({ subtree: true });
  if (!animations.length) return;
  await within(500, Promise.allSettled(animations.map(({ finished }) => finished)));
}
