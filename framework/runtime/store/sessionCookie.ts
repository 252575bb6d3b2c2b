const THIRTY_DAYS = 30 * 24 * 3600;

/** The cookie in which the web host looks for the session; an empty session ends it. */
export function writeSessionCookie(sessionId: string): void {
  const value = encodeURIComponent(`JSESSIONID=${sessionId}`);
  // biome-ignore lint/suspicious/noDocumentCookie: web views lack the newer interface.
  document.cookie = `Cookie=${value}; max-age=${sessionId ? THIRTY_DAYS : 0}; path=/`;
}
