/**
 * The address of the web that a text names, as browsers read it; empty for any other text. An address with another
 * protocol may run as a part of the app. With a page, a text may also name an address as seen from there.
 */
export function webAddress(text: string, page?: string): string {
  try {
    const { protocol, href } = new URL(text, page);
    return /^https?:$/.test(protocol) ? href : '';
  } catch {
    return '';
  }
}
