import type { RolldownPlugin } from 'rolldown';
import { bundlePlainScripts, type PlainScript } from './bundlePlainScripts.ts';

/** A module and all that it imports as a plain script. */
export async function bundlePlainScript(file: string, plugins?: RolldownPlugin[]): Promise<PlainScript> {
  const scripts = await bundlePlainScripts([file], plugins);
  return scripts.get(file)!;
}
