import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, extname, join } from 'node:path';
import { type PageDocument, pages } from '../pages';
import { bundlePlainScript } from './bundlePlainScript';
import { deploymentSettings } from './deploymentSettings';
import { documentText, entryOf } from './documentText';

// DEPLOYMENT  a file with the operator's settings, in the form of deployment/simulatedCity.ts
// OUT_DIR     where the web root goes; what was there before is deleted
// PAGES       builds only the pages whose address contains this text

type WebFile = [address: string, content: string | Buffer];

const bundle = (file: string) => bundlePlainScript(file, [deploymentSettings(process.env.DEPLOYMENT)]);

async function buildPage(page: PageDocument): Promise<WebFile[]> {
  const script = page.address.replace('.html', '.js');
  return [
    [page.address, documentText(page, `<script defer src="${basename(script)}"></script>`)],
    [script, await bundle(entryOf(page))],
  ];
}

async function buildPlainFile(file: string): Promise<WebFile[]> {
  const content = readFileSync(join('www', file));
  if (!file.endsWith('.ts')) return [[file, content]];
  // What exports something is a part of scripts.
  if (file.endsWith('.test.ts') || /^export /m.test(String(content))) return [];
  return [[file.replace('.ts', '.js'), await bundle(join('www', file))]];
}

/** Writes what a shell ships: a document and one script for each page, and the folder www. */
export async function buildWebRoot(): Promise<void> {
  const { OUT_DIR, PAGES = '' } = process.env;
  const plainFiles = readdirSync('www', { recursive: true, encoding: 'utf8' }).filter((file) =>
    extname(file),
  );
  const files = await Promise.all([
    ...pages.filter(({ address }) => address.includes(PAGES)).map(buildPage),
    ...plainFiles.map(buildPlainFile),
  ]);

  // A build that fails leaves the last one as it is.
  const folder = OUT_DIR || 'dist';
  mkdirSync(folder, { recursive: true });
  for (const old of readdirSync(folder)) {
    if (old !== '.git') rmSync(join(folder, old), { recursive: true });
  }
  for (const [address, content] of files.flat()) {
    const file = join(folder, address);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, content);
  }
}
