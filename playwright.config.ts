import { defineConfig } from '@playwright/test';
import { chromiumPath } from './tools/chromiumPath';

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.story.ts',
  globalSetup: './tests/buildWebRoot.ts',
  fullyParallel: true,
  workers: '100%',
  // A busy machine takes its time.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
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
