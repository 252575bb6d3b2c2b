import { loadScript } from '../../../framework/runtime/loadScript';
import theme from '../../../framework/widgets/styles/theme.css?inline';

/** The settings that pages read, by a global that each script sets. */
const scripts = [
  ['api', '../api.js'],
  ['sign', '../js/sign.min.js'],
  ['citycode', '../js/busconfig.js'],
  ['APP_CARD_RECHARGE_SUCCESS', '../js/banner.js'],
] as const;

/** Starts a page in a document that an operator wrote. What that has not loaded comes first. */
export async function startInOlderDocument(start: () => void): Promise<void> {
  document.head.append(Object.assign(document.createElement('style'), { textContent: theme }));
  for (const [name, address] of scripts) {
    if (!(name in window)) await loadScript(address).catch(() => {});
  }
  if (document.readyState === 'loading') {
    await new Promise((loaded) => addEventListener('DOMContentLoaded', loaded, { once: true }));
  }
  // Its own form has no script any more.
  document.body.replaceChildren();
  start();
}
