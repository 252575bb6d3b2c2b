import { defineConfig } from 'vite';
import { deploymentSettings } from './tools/deploymentSettings.ts';
import { pageDocuments } from './tools/pageDocuments.ts';
import { plainScripts } from './tools/plainScripts.ts';

// The development server: pages in a desktop browser, without a phone. buildWebRoot.ts makes what is shipped.
// DEPLOYMENT  a file with the operator's settings, in the form of deployment/simulatedCity.ts
// PORT        where the desk runs, which answers for the city
const { DEPLOYMENT, PORT = '8080' } = process.env;
const settings = deploymentSettings(DEPLOYMENT);

export default defineConfig({
  publicDir: 'www',
  plugins: [settings, pageDocuments, plainScripts([settings])],
  optimizeDeps: { entries: '*-app/*/main.ts' },
  server: { host: '127.0.0.1', proxy: { '/city-api': `http://127.0.0.1:${PORT}` } },
});
