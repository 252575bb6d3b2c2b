// Installs a browser for tests and measurements when there is none.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { chromiumPath } from './chromiumPath';

const isMissing = () => !existsSync(chromiumPath());

const run = (command: string, ...words: string[]) =>
  spawnSync(command, words, {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });

const installPackage = (browser: string) =>
  run('apt-get', 'install', '-y', '--no-install-recommends', browser, 'fonts-noto-cjk');

const mayUseApt =
  process.getuid?.() === 0 &&
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));

if (isMissing()) console.log('Installing Chromium …');
if (isMissing() && mayUseApt) {
  run('apt-get', 'update');
  installPackage('chromium-headless-shell');
  // Older releases do not have that one.
  if (isMissing()) installPackage('chromium');
}
if (isMissing()) run('npx', 'playwright', 'install', 'chromium');
if (isMissing()) {
  console.error('There is no Chromium. Install one and name it in the setting CHROMIUM.');
  process.exitCode = 1;
}
