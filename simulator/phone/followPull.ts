import type { DocumentWindow } from './eachDocument';

export interface Pull {
  /** Whether a pull may begin now. */
  allowed(): boolean;
  /** The finger is this many pixels below where it began. */
  move(distance: number): void;
  release(): void;
}

/** How far a finger moves before it is clear that it does not tap. */
const SLACK = 8;

/** Follows a finger, or the pressed mouse, that pulls a document down from its top. */
export function followPull(view: DocumentWindow, pull: Pull): void {
  let start: { screenX: number; screenY: number } | undefined;
  let pulling = false;
  const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0]! : event);
  const isAtTop = (event: Event) =>
    event.composedPath().every((node) => !((node as Partial<Element>).scrollTop! > 0));

  const press = (event: MouseEvent | TouchEvent) => {
    start = pull.allowed() && isAtTop(event) ? pointOf(event) : undefined;
  };
  const move = (event: MouseEvent | TouchEvent) => {
    if (!start) return;
    // Measured on the screen: the document itself moves with the finger.
    const down = pointOf(event).screenY - start.screenY;
    const aside = Math.abs(pointOf(event).screenX - start.screenX);
    if (!pulling && Math.max(Math.abs(down), aside) < SLACK) return;
    if (!pulling && down < aside) {
      start = undefined;
      return;
    }
    pulling = true;
    event.preventDefault();
    view.getSelection()?.removeAllRanges();
    pull.move(Math.max(0, down));
  };
  const release = () => {
    start = undefined;
    if (!pulling) return;
    pulling = false;
    pull.release();
    dropClick(view);
  };

  view.addEventListener('touchstart', press, { passive: true });
  view.addEventListener('touchmove', move, { passive: false });
  view.addEventListener('touchend', release);
  view.addEventListener('touchcancel', release);
  view.addEventListener('mousedown', press);
  view.addEventListener('mousemove', move);
  view.addEventListener('mouseup', release);
  // A finger carries no pictures away.
  view.addEventListener('dragstart', (event) => event.preventDefault());
}

/** The mouse button that ends a pull also clicks what lies under it. */
function dropClick(view: DocumentWindow): void {
  const drop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  view.addEventListener('click', drop, { capture: true });
  setTimeout(() => view.removeEventListener('click', drop, { capture: true }));
}
