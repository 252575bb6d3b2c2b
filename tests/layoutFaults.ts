/** What doesn't fit on the page in front, or is too small for a thumb. Runs in the page. */
export function layoutFaults(): string[] {
  const faults: string[] = [];
  const thumb = (80 / 750) * innerWidth;

  const around = (element: Element): Element | undefined =>
    element.assignedSlot ?? element.parentElement ?? (element.getRootNode() as ShadowRoot).host;

  /** Whether all of an element is seen, or can be scrolled into sight. */
  function fits(element: Element, { left, right, width }: DOMRect): boolean {
    for (let outer = around(element); outer && outer !== document.body; outer = around(outer)) {
      const { overflowX, scrollSnapType } = getComputedStyle(outer);
      const room = outer.getBoundingClientRect();
      if (overflowX === 'hidden') return left > room.left - 1 && right < room.right + 1;
      // What snaps is seen one piece at a time.
      if (overflowX !== 'visible') return scrollSnapType === 'none' || width < room.width + 1;
    }
    return left > -1 && right < innerWidth + 1;
  }

  function faultOf(element: Element, text: string): string | undefined {
    const box = element.getBoundingClientRect();
    if (!box.width || !element.checkVisibility({ visibilityProperty: true })) return undefined;
    const isTappable = element.matches('button, a[href], input, textarea, summary, [role=radio]');
    if (isTappable && Math.min(box.width, box.height) < thumb - 0.5) return 'too small for a thumb';
    // Names are cut where they don't fit. A number never is.
    const isNumber = !element.childElementCount && /^\D?\d[\d.:-]*\D{0,2}$/.test(text);
    const isCut = isNumber && element.clientWidth > 0 && element.scrollWidth > element.clientWidth;
    return isCut || !fits(element, box) ? 'does not fit' : undefined;
  }

  function check(element: Element): void {
    if (element.hasAttribute('inert') || getComputedStyle(element).display === 'none') return;
    const text = element.textContent!.trim().replace(/\s+/g, ' ');
    const fault = faultOf(element, text);
    if (fault) faults.push(`${fault}: <${element.localName}> ${text.slice(0, 40)}`);
    else for (const inner of [...element.children, ...(element.shadowRoot?.children ?? [])]) check(inner);
  }

  check(document.body);
  return faults;
}
