/** Whether somebody who looks at the screen sees all of it. */
function isInSight(element: Element): boolean {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const { innerWidth, innerHeight } = element.ownerDocument.defaultView!;
  const isOnScreen = left >= 0 && top >= 0 && right <= innerWidth && bottom <= innerHeight;
  return isOnScreen && element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
}

/** The pictures that are in sight, those inside of components too. */
export function picturesInSight(root?: Document | ShadowRoot): HTMLImageElement[] {
  return Array.from(root?.querySelectorAll('*') ?? []).flatMap((element) => {
    if (element.shadowRoot) return picturesInSight(element.shadowRoot);
    return element.localName === 'img' && isInSight(element) ? (element as HTMLImageElement) : [];
  });
}
