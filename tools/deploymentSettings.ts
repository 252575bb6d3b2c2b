import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** Puts the operator's settings in the place of the simulated city's. */
export function deploymentSettings(file: string | undefined): Plugin {
  return {
    name: 'deployment-settings',
    enforce: 'pre',
    resolveId: (id) => (file && id.endsWith('deployment/current') ? resolve(file) : undefined),
  };
}
