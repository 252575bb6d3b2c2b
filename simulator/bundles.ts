import { bundlePlainScript } from '../tools/bundlePlainScript';

const bundles = new Map<string, Promise<string>>();

/** A script of the simulated phone, bundled on first use. */
export function bundled(file: string): Promise<string> {
  const bundle = bundles.get(file) ?? bundlePlainScript(file);
  bundles.set(file, bundle);
  return bundle;
}

/** Makes every script anew on its next use. */
export const forgetBundles = () => bundles.clear();
