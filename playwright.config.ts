import { defineConfig } from '@playwright/test';
import { chromiumPath } from './tools/chromiumPath';

/** How long a story waits for what must come. A busy machine takes its time. */
const PATIENCE = 30_000;

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.story.ts',
  globalSetup: './tests/buildWebRoot.ts',
  fullyParallel: true,
  workers: '100%',
  timeout: 6 * PATIENCE,
  expect: { timeout: PATIENCE, toPass: { timeout: PATIENCE } },
  forbidOnly: Boolean(process.env.CI),
  // One hiccup of the machine must not hold up what is ready; the report calls such a story flaky.
  retries: process.env.CI ? 1 : 0,
  reporter: [['list']],
  use: {
    browserName: 'chromium',
    launchOptions: { executablePath: chromiumPath() },
    viewport: { width: 900, height: 900 },
    hasTouch: true,
    locale: 'zh-CN',
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
  },
});
