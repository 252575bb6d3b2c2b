import { rolldown } from 'rolldown';
import type { Plugin } from 'vite';

/** A module and all that it imports as the text of one plain script. */
export async function bundlePlainScript(file: string, plugins: Plugin[] = []): Promise<string> {
  const define = { 'import.meta.env.DEV': 'false' };
  const bundle = await rolldown({ input: file, plugins, tsconfig: true, transform: { define } });
  const { output } = await bundle.generate({ format: 'iife', minify: true });
  await bundle.close();
  return output[0].code;
}
