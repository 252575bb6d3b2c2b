import { defineConfig } from 'vite';
import { pages } from './pages.ts';
import { compactStyles } from './tools/compactStyles.ts';
import { deploymentSettings } from './tools/deploymentSettings.ts';
import { pageDocuments } from './tools/pageDocuments.ts';
import { plainFiles } from './tools/plainFiles.ts';

// DEPLOYMENT  a file with the operator's settings, in the form of deployment/simulatedCity.ts
// OUT_DIR     where the web root goes
// PORT        where the desk runs, for the development server
// PAGES       builds only the pages whose address contains this text
const { DEPLOYMENT, OUT_DIR = 'dist', PAGES = '', PORT = '8080' } = process.env;
const settings = deploymentSettings(DEPLOYMENT);
const built = pages.filter((page) => page.address.includes(PAGES));

export default defineConfig(({ command }) => ({
  base: './',
  // The development server takes the plain files from here, the build from plainFiles.
  publicDir: command === 'serve' && 'www',
  plugins: [settings, compactStyles(), pageDocuments(built), plainFiles('www', [settings])],
  // The development server shows pages without a phone; the city comes from the desk.
  server: { host: '127.0.0.1', proxy: { '/city-api': `http://127.0.0.1:${PORT}` } },
  build: {
    outDir: OUT_DIR,
    emptyOutDir: true,
    target: 'es2020',
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    rolldownOptions: {
      output: {
        // What most pages need comes in one file: a phone waits longer for a dozen small ones.
        codeSplitting: { groups: [{ name: 'framework', minShareCount: Math.ceil((built.length * 2) / 3) }] },
      },
    },
  },
}));
