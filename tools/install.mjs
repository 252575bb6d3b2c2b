// Installs the packages when they are missing or are not those of package-lock.json. Runs before there is any package.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const packagesOf = (file) => {
  try {
    return JSON.parse(readFileSync(new URL(file, import.meta.url), 'utf8')).packages;
  } catch {
    return undefined;
  }
};
const wanted = packagesOf('../package-lock.json');
const installed = packagesOf('../node_modules/.package-lock.json');
const isCurrent = ([folder, { version, optional }]) =>
  folder === '' || (installed[folder] ? installed[folder].version === version : optional);

if (!installed || !Object.entries(wanted).every(isCurrent)) {
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], {
    cwd: new URL('..', import.meta.url),
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  });
  process.exitCode = status ?? 1;
}
