import { readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { build } from 'vite';
import { forgetBundles } from './bundles';
import { type Desk, startDesk } from './desk';

// PORT  where the desk is served; the next free one when it is taken

const root = resolve(import.meta.dirname, '..');
const notSources = ['node_modules', 'dist', 'test-results', 'playwright-report'];

/** The time of the newest change to a source file. */
function newestChange(folder = root): number {
  const times = readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => !name.startsWith('.') && !notSources.includes(name))
    .map((entry) => {
      const path = join(folder, entry.name);
      return entry.isDirectory() ? newestChange(path) : statSync(path).mtimeMs;
    });
  return Math.max(0, ...times);
}

let builtChange = 0;
let building = Promise.resolve();

/** Builds the web root anew when a source has changed since the last time. */
function refresh(): Promise<void> {
  const change = newestChange();
  if (change > builtChange) {
    builtChange = change;
    forgetBundles();
    building = building.catch(() => {}).then(buildWebRoot);
    building.catch((error) => console.error(error.message));
  }
  return building;
}

async function buildWebRoot(): Promise<void> {
  await build({ root, logLevel: 'silent' });
}

async function startOnFreePort(port: number): Promise<Desk> {
  try {
    return await startDesk({ port, beforePage: refresh });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return startOnFreePort(port + 1);
  }
}

refresh();
setInterval(refresh, 500);
const desk = await startOnFreePort(Number(process.env.PORT) || 8080);
console.log(`The app in a simulated phone: ${desk.url}/phone/`);
