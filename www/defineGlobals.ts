import type { ConfigurationGlobals } from '../framework/runtime/globals';

/** Sets page globals, as a plain script's own declarations would. */
export function defineGlobals(globals: Partial<ConfigurationGlobals>): void {
  Object.assign(window, globals);
}
