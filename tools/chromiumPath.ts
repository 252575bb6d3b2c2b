import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './findChromium.ts';

// CHROMIUM  the browser for tests and measurements; without it one that is there, or else gets installed

const run = (command: string, ...words: string[]) =>
  spawnSync(command, words, {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });

const installPackage = (browser: string) =>
  run('apt-get', 'install', '-y', '--no-install-recommends', browser, 'fonts-noto-cjk');

const mayUseApt = () =>
  process.getuid?.() === 0 &&
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));

function installChromium(): void {
  console.log('Installing Chromium …');
  if (mayUseApt()) {
    run('apt-get', 'update');
    installPackage('chromium-headless-shell');
    // Older releases do not have that one.
    if (!findChromium()) installPackage('chromium');
  }
  if (!findChromium()) run(process.execPath, 'node_modules/playwright/cli.js', 'install', 'chromium');
}

/** The browser for tests and measurements. The first that asks for it installs one when there is none. */
export function chromiumPath(): string {
  const { CHROMIUM } = process.env;
  if (!CHROMIUM && !findChromium()) installChromium();
  const path = CHROMIUM || findChromium();
  if (!path) throw new Error('There is no Chromium. Install one and name it in the setting CHROMIUM.');
  return path;
}
