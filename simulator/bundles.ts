import { bundlePlainScript } from '../tools/bundlePlainScript';
import type { PlainScript } from '../tools/bundlePlainScripts';

const bundles = new Map<string, Promise<PlainScript>>();

/** A script of the desk, bundled on first use. */
export function bundled(file: string): Promise<PlainScript> {
  const bundle = bundles.get(file) ?? bundlePlainScript(file);
  bundles.set(file, bundle);
  return bundle;
}

/** Makes every script anew on its next use. */
export const forgetBundles = () => bundles.clear();
