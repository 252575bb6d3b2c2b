import { playwright } from '@vitest/browser-playwright';
import { configDefaults, defineConfig } from 'vitest/config';
import { chromiumPath } from './tools/chromiumPath.ts';
import { plainScripts } from './tools/plainScripts.ts';

/** Tests of what runs in Node; all others run in a browser, as the app does. */
const nodeTests = ['simulator/*.test.ts', 'simulator/city/**/*.test.ts', 'tools/**/*.test.ts'];

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        plugins: [plainScripts()],
        // Found only while tests run, they would reload the browser in the middle of one.
        optimizeDeps: {
          include: ['blueimp-md5', 'lit', 'lit/**/*.js', 'lucide'],
        },
        test: {
          name: 'browser',
          include: ['**/*.test.ts'],
          exclude: [...configDefaults.exclude, ...nodeTests],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 375, height: 667 },
            provider: playwright({ launchOptions: { executablePath: chromiumPath() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      { test: { name: 'node', include: nodeTests } },
    ],
  },
});
