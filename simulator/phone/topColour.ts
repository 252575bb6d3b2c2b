/** The innermost element in a corner, also inside widgets. */
function inCorner(root: Document | ShadowRoot): Element | null {
  const element = root.elementFromPoint(1, 1);
  const inner = element?.shadowRoot;
  return inner && inner !== root ? inCorner(inner) : element;
}

/** The colour at a document's upper edge, which the phone goes on with above it; empty where there is none. */
export function topColour(document: Document): string {
  let element = inCorner(document);
  while (element) {
    const { backgroundColor } = document.defaultView!.getComputedStyle(element);
    if (backgroundColor !== 'rgba(0, 0, 0, 0)') return backgroundColor;
    element = element.parentElement ?? (element.getRootNode() as ShadowRoot).host ?? null;
  }
  return '';
}
