import { type RolldownPlugin, rolldown } from 'rolldown';
import { compactStyles } from './compactStyles.ts';

/** Browsers that know this comment prepare all functions while they load the script, not one by one as it runs. */
const HINT = '//# allFunctionsCalledOnLoad';

/** A module and all that it imports as the text of one plain script. */
export async function bundlePlainScript(file: string, plugins: RolldownPlugin[] = []): Promise<string> {
  const bundle = await rolldown({
    input: file,
    plugins: [...plugins, compactStyles],
    tsconfig: true,
    transform: { target: 'es2020', define: { 'import.meta.env.DEV': 'false' } },
    // Looks only at the icons that a page uses, not at all that there are.
    experimental: { lazyBarrel: true },
  });
  const { output } = await bundle.generate({ format: 'iife', minify: true, codeSplitting: false });
  await bundle.close();
  return `${HINT}\n${output[0].code}`;
}
