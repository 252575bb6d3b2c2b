import { loadScript } from './loadScript';

declare global {
  /** What few visits need: each a script of its own in www/libraries, which sets the global of its name. */
  interface Libraries {
    /** Draws QR codes. */
    qrcode: typeof import('qrcode-generator');
  }

  interface Window extends Partial<Libraries> {}
}

/** Gives a library that the page was loaded without. */
export async function loadLibrary<Name extends keyof Libraries>(name: Name): Promise<Libraries[Name]> {
  if (!window[name]) await loadScript(new URL(`../libraries/${name}.js`, location.href).href);
  return (window as Libraries)[name];
}
