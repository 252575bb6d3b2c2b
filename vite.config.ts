import { existsSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vite';
import { deploymentSettings } from './tools/deploymentSettings.ts';
import { DESK_FILE } from './tools/deskFile.ts';
import { pageDocuments } from './tools/pageDocuments.ts';
import { plainScripts } from './tools/plainScripts.ts';

// The development server: pages in a desktop browser, without a phone. buildWebRoot.ts makes what is shipped.
// DEPLOYMENT  a file with the operator's settings, in the form of deployment/simulatedCity.ts
const settings = deploymentSettings(process.env.DEPLOYMENT);
/** The desk answers for the city. It may start after this server, and each time at another port. */
const city = {
  changeOrigin: true,
  get target() {
    return existsSync(DESK_FILE) ? readFileSync(DESK_FILE, 'utf8') : 'http://127.0.0.1:8080';
  },
};

export default defineConfig({
  publicDir: 'www',
  plugins: [settings, pageDocuments, plainScripts([settings])],
  optimizeDeps: { entries: '*-app/*/main.ts' },
  server: { host: '127.0.0.1', proxy: { '/city-api': city } },
});
