declare global {
  interface Window {
    /** The document's header calls it with a module token or "scan". */
    callPageFn?: ((text: string) => void) & { waiting?: string };
  }
}

/** Takes over the taps on the document's header, with one that came before the page was there. */
export function takeHeaderCalls(onCall: (text: string) => void): void {
  const waiting = window.callPageFn?.waiting;
  window.callPageFn = onCall;
  if (waiting) onCall(waiting);
}

/** Puts a dot on the header's bell while there are unread notices. */
export function markBell(unreadCount: number): void {
  const bell = document.getElementById('notice');
  bell?.classList.toggle('noticenum', unreadCount > 0);
  bell?.setAttribute('aria-label', unreadCount > 0 ? `消息，${unreadCount}条未读` : '消息');
}
