import { posix, resolve } from 'node:path';
import { type OutputChunk, type RolldownPlugin, rolldown } from 'rolldown';
import { compactStyles } from './compactStyles.ts';
import { inlineStyles } from './inlineStyles.ts';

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

/** The text of a plain script for each file, with all that the file imports. What they share is compiled once. */
export async function bundlePlainScripts(
  files: string[],
  plugins: RolldownPlugin[] = [],
): Promise<Map<string, string>> {
  const modules = await compile(files, plugins);
  const codes = new Map(modules.map(({ fileName, code }) => [fileName, code]));
  const compiled: RolldownPlugin = {
    name: 'compiled-modules',
    resolveId: (id, importer) => (importer ? posix.join(posix.dirname(importer), id) : id),
    load: (id) => codes.get(id),
  };
  const bundle = async (file: string): Promise<[string, string]> => {
    const { fileName } = modules.find(({ facadeModuleId }) => facadeModuleId === resolve(file))!;
    const script = await rolldown({ input: fileName, plugins: [compiled], transform: { target: TARGET } });
    const { output } = await script.generate({
      format: 'iife',
      minify: true,
      codeSplitting: false,
      // The licences of all libraries lie in a file of their own.
      comments: false,
    });
    await script.close();
    return [file, `${HINT}\n${output[0].code}`];
  };
  return new Map(await Promise.all(files.map(bundle)));
}
