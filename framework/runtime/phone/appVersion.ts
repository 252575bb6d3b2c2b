import { askShellWhenReady, readPluginRecord } from './shell';

/**
 * The version of the app in the page's own words, made from the parts "version", "build" and "type". What is given
 * as unknown stands for a phone that cannot say.
 */
export async function appVersion(words: (part: (key: string) => string) => string, unknown: string) {
  const asked = askShellWhenReady('x_system', 'getAppVersionInfo');
  const part = await readPluginRecord('getAppVersionInfo', asked);
  if (part) return words(part);
  return asked.then(
    () => '',
    () => unknown,
  );
}
