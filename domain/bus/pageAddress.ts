/**
 * Escapes only what would end or change a value in an address. Letters stay as they are, because stored
 * addresses are compared as texts.
 */
const escaped = (value: string | number): string => String(value).replace(/[%&#+]/g, encodeURIComponent);

/** These parameters as a part of an address. */
export const addressQuery = (parameters: Record<string, string | number>): string =>
  Object.entries(parameters)
    .map(([key, value]) => `${key}=${escaped(value)}`)
    .join('&');

/** The address of a bus page with these parameters; also adds them to an address that has some. */
export function pageAddress(page: string, parameters: Record<string, string | number>): string {
  const address = page.includes('.html') ? page : `${page}.html`;
  return `${address}${address.includes('?') ? '&' : '?'}${addressQuery(parameters)}`;
}

/** Whether the address names the page's folder too. A name in its query may have slashes of its own. */
export const hasFolder = (address: string): boolean => /^[^?]*\//.test(address);

/** Reads also a value whose "%" was never escaped. */
function unescaped(value: string): string {
  return value.replace(/(%[0-9a-f]{2})+/gi, (part) => {
    try {
      return decodeURIComponent(part);
    } catch {
      return part;
    }
  });
}

/** The parameters of an address; of two with one name the later counts. */
export function pageParameters(address = location.href): Record<string, string | undefined> {
  const query = address.replace(/#.*/, '').replace(/^[^?]*\??/, '');
  return Object.fromEntries(
    query.split('&').map((pair) => {
      const [, key = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair)!;
      return [key, unescaped(value)];
    }),
  );
}
