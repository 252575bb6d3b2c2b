export type DocumentWindow = Window & typeof globalThis & Record<string, unknown>;

/**
 * Calls back with the window of every document that a frame shows, before the document's first script runs: the
 * old document says goodbye, and the next task finds the new one. Documents of other origins stay closed.
 */
export function eachDocument(frame: HTMLIFrameElement, begin: (view: DocumentWindow) => void): void {
  let seen: Document | null = null;
  const look = () => {
    const shown = frame.contentDocument;
    if (!shown || shown === seen) return;
    seen = shown;
    const view = frame.contentWindow as DocumentWindow;
    view.addEventListener('pagehide', () => scheduler.postTask(look, { priority: 'user-blocking' }));
    if (view.location.href !== 'about:blank') begin(view);
  };
  frame.addEventListener('load', look);
  look();
}
