import { playwright } from '@vitest/browser-playwright';
import { configDefaults, defineConfig } from 'vitest/config';
import { chromiumPath } from './tools/chromiumPath.ts';
import { plainScripts } from './tools/plainScripts.ts';

/** How long a test waits for what must come. A busy machine takes its time. */
const PATIENCE = 30_000;

/** Tests of what runs in Node; all others run in a browser, as the app does. */
const nodeTests = ['simulator/*.test.ts', 'simulator/city/**/*.test.ts', 'tools/**/*.test.ts'];

const waits = {
  expect: { poll: { timeout: PATIENCE } },
  testTimeout: 2 * PATIENCE,
  hookTimeout: 2 * PATIENCE,
};

export default defineConfig({
  test: {
    silent: 'passed-only',
    retry: process.env.CI ? 1 : 0,
    projects: [
      {
        plugins: [plainScripts()],
        // Found only while tests run, they would reload the browser in the middle of one.
        optimizeDeps: {
          include: ['lit', 'lit/**/*.js', 'lucide', 'tiny-hashes/md5', 'dompurify'],
        },
        test: {
          ...waits,
          name: 'browser',
          include: ['**/*.test.ts'],
          exclude: [...configDefaults.exclude, ...nodeTests],
          browser: {
            enabled: true,
            headless: true,
            connectTimeout: 10 * PATIENCE,
            screenshotFailures: false,
            viewport: { width: 375, height: 667 },
            provider: playwright({ launchOptions: { executablePath: chromiumPath() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      { test: { ...waits, name: 'node', include: nodeTests } },
    ],
  },
});
