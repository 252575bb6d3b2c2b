import { readdirSync, readFileSync } from 'node:fs';
import { basename, extname, join } from 'node:path';
import { bundlePlainScripts } from './bundlePlainScripts';
import { compact } from './compactStyles';
import { deploymentSettings } from './deploymentSettings';
import { documentText, entryOf } from './documentText';
import { errorTextsFile } from './errorTextsFile';
import { checkScript } from './oldPhones';
import { readSettings } from './readSettings';
import { wantedPages } from './wantedPages';
import { OWN_FOLDER, writeWebRoot } from './writeWebRoot';

// DEPLOYMENT  a file with the operator's settings, in the form of deployment/simulatedCity.ts
// OUT_DIR     where the web root goes: a new folder, or that of an earlier build
// PAGES       builds only the pages whose address contains this text, and the login

/** What documents and other pages load from the folder www; the rest of its modules are parts of these. */
const isScript = (file: string) =>
  file.endsWith('.ts') && !file.endsWith('.test.ts') && !/^export /m.test(readFileSync(file, 'utf8'));

/** The files of a web root: a document and one script for each page, and the folder www. */
async function webFiles(): Promise<Map<string, string | Buffer>> {
  const { errorTexts } = await readSettings();
  const files = new Map<string, string | Buffer>();
  /** Addresses of scripts by the modules that they are made of. */
  const scripts = new Map<string, string>();

  for (const page of wantedPages()) {
    const script = page.address.replace('.html', '.js');
    scripts.set(entryOf(page), script);
    files.set(page.address, documentText(page, `<script defer src="${basename(script)}"></script>`));
  }
  for (const name of readdirSync('www', { recursive: true, encoding: 'utf8' })) {
    const file = join('www', name);
    if (isScript(file)) scripts.set(file, name.replace('.ts', '.js'));
    else if (name.endsWith('.css')) files.set(name, compact(readFileSync(file, 'utf8')));
    else if (extname(name) && !name.endsWith('.ts')) files.set(name, readFileSync(file));
  }

  files.set('licences.txt', licences());
  files.set('strings.xml', errorTextsFile(errorTexts));

  const plain = await bundlePlainScripts([...scripts.keys()], [deploymentSettings(process.env.DEPLOYMENT)]);
  for (const [file, script] of plain) {
    for (const [ending, text] of Object.entries(script))
      files.set(scripts.get(file)!.replace(/js$/, ending), text);
  }
  for (const [address, text] of files) if (/\.(js|html)$/.test(address)) checkScript(String(text));
  return files;
}

/** The terms of the libraries that scripts are made of. */
function licences(): string {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: object };
  const licence = (name: string) => {
    const folder = join('node_modules', name);
    const file = readdirSync(folder).find((each) => /^licen[cs]e/i.test(each));
    const { author, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
    const terms = file ? readFileSync(join(folder, file), 'utf8') : `${license}, ${author?.name ?? author}`;
    return `${name}\n\n${terms.trim()}\n`;
  };
  return Object.keys(dependencies).map(licence).join('\n\n');
}

/** Writes what a shell ships. A build that fails leaves the last one as it is. */
export async function buildWebRoot(): Promise<void> {
  writeWebRoot(process.env.OUT_DIR || OWN_FOLDER, await webFiles());
}
