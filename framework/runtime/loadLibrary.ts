import { loadScript } from './loadScript';

/** What few visits need: each a script of its own in www/libraries, which sets the global of its name. */
interface Libraries {
  /** Cleans markup from outside. */
  DOMPurify: typeof import('dompurify').default;
  /** Draws QR codes. */
  qrcode: typeof import('qrcode-generator');
}

declare global {
  interface Window extends Partial<Libraries> {}
}

/** Gives a library that the page was loaded without. */
export async function loadLibrary<Name extends keyof Libraries>(name: Name): Promise<Libraries[Name]> {
  if (!window[name]) await loadScript(new URL(`../libraries/${name}.js`, location.href).href);
  return (window as Libraries)[name];
}
