import { type Dirent, readdirSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { buildWebRoot } from '../tools/buildWebRoot';
import { DESK_FILE } from '../tools/deskFile';
import { exampleAddress } from '../tools/exampleAddress';
import { wantedPages } from '../tools/wantedPages';
import { forgetBundles } from './bundles';
import { type Desk, startDesk } from './desk';

// PORT  where the desk is served; without it the first free one from 8080 on

const root = resolve(import.meta.dirname, '..');
const notSources = ['node_modules', 'test-results', resolve(process.env.OUT_DIR || 'dist')];

/** None for a folder that has gone away since it was seen. */
function entriesOf(folder: string): Dirent[] {
  try {
    return readdirSync(folder, { withFileTypes: true });
  } catch {
    return [];
  }
}

/** The time of the newest change to the sources; a file that went away changes its folder. */
function newestChange(folder = root): number {
  const times = entriesOf(folder).map((entry) => {
    const path = join(folder, entry.name);
    if (entry.name.startsWith('.') || notSources.includes(entry.name) || notSources.includes(path)) return 0;
    const own = statSync(path, { throwIfNoEntry: false })?.ctimeMs ?? 0;
    return entry.isDirectory() ? Math.max(own, newestChange(path)) : own;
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

async function start(port: number, isAsked: boolean): Promise<Desk> {
  try {
    return await startDesk({ port, beforePage: refresh });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    if (!isAsked) return start(port + 1, false);
    console.error(`Port ${port} is taken.`);
    return process.exit(1);
  }
}

refresh();
setInterval(refresh, 500);
const { PORT } = process.env;
const desk = await start(Number(PORT) || 8080, Boolean(PORT));
writeFileSync(DESK_FILE, desk.url);
// Without all pages there is no home to begin with.
const [first] = process.env.PAGES ? wantedPages() : [];
const query = first ? `?${new URLSearchParams({ page: exampleAddress(first) })}` : '';
console.log(`The app in a simulated phone: ${desk.url}/phone/${query}`);
