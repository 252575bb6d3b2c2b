import { createHash } from 'node:crypto';
import { posix, resolve } from 'node:path';
import { type OutputChunk, type RolldownPlugin, rolldown } from 'rolldown';
import { compactStyles } from './compactStyles.ts';
import { inlineStyles } from './inlineStyles.ts';
import { laterPart, pagePart } from './scriptParts.ts';

/** Browsers that know this comment prepare all functions while they load the script, not one by one as it runs. */
const HINT = '//# allFunctionsCalledOnLoad';

/**
 * The syntax of the oldest browsers that pages run in. Chrome 88 reads all that 91 does. Only a call such as
 * "a?.(...b, c)" goes wrong there, and that alone would have every "?." written out in a long way.
 */
const TARGET = ['chrome91', 'safari15.4'];

/** The files and all that they import as modules that browsers understand. */
async function compile(files: string[], plugins: RolldownPlugin[]): Promise<OutputChunk[]> {
  const bundle = await rolldown({
    input: files,
    plugins: [...plugins, compactStyles, inlineStyles],
    tsconfig: true,
    transform: { target: TARGET, define: { 'import.meta.env.DEV': 'false' } },
    // Reads only the icons that pages use, not all that there are.
    experimental: { lazyBarrel: true },
  });
  const { output } = await bundle.generate({ preserveModules: true });
  await bundle.close();
  return output.filter((file) => file.type === 'chunk');
}

/**
 * The texts of a script by how their addresses end. What it loads with "import(…)" has one of its own, such as
 * "1a2b3c4d.js": the version tells that they belong together.
 */
export interface PlainScript {
  js: string;
  [ending: string]: string;
}

/** A plain script for each file, with all that the file imports. What they share is compiled once. */
export async function bundlePlainScripts(
  files: string[],
  plugins: RolldownPlugin[] = [],
): Promise<Map<string, PlainScript>> {
  const modules = new Map((await compile(files, plugins)).map((module) => [module.fileName, module]));
  const compiled: RolldownPlugin = {
    name: 'compiled-modules',
    resolveId: (id, importer) => (importer ? posix.join(posix.dirname(importer), id) : id),
    load: (id) => modules.get(id)?.code,
  };
  /** The module and all that it cannot run without. */
  const withImports = (name: string, found = new Set<string>()): Set<string> => {
    if (!found.has(name)) for (const each of modules.get(name)!.imports) withImports(each, found.add(name));
    return found.add(name);
  };
  const bundle = async (file: string): Promise<[string, PlainScript]> => {
    const { fileName } = [...modules.values()].find(
      ({ facadeModuleId }) => facadeModuleId === resolve(file),
    )!;
    const first = withImports(fileName);
    // Helpers of the bundler are in no file.
    const isLater = (id: string) => modules.has(id) && !first.has(id);
    const script = await rolldown({
      input: fileName,
      plugins: [compiled],
      transform: { target: TARGET },
      // So that the later part finds what it shares with the page.
      preserveEntrySignatures: 'allow-extension',
    });
    const { output } = await script.generate({
      format: 'cjs',
      minify: true,
      codeSplitting: {
        includeDependenciesRecursively: false,
        groups: [
          { name: 'later', test: isLater },
          { name: 'page', test: (id) => !isLater(id) },
        ],
      },
      // The licences of all libraries lie in a file of their own.
      comments: false,
    });
    await script.close();
    const [page, later, ...others] = output as [OutputChunk, ...OutputChunk[]];
    if (page.imports.length || others.length) throw new Error(`${file} has not come apart in two`);
    if (!later) return [file, { js: `${HINT}\n(function(){${page.code}})()` }];
    const version = createHash('md5')
      .update(page.code + later.code)
      .digest('hex')
      .slice(0, 8);
    const js = HINT + pagePart(page.code, version);
    return [file, { js, [`${version}.js`]: HINT + laterPart(later.code) }];
  };
  return new Map(await Promise.all(files.map(bundle)));
}
