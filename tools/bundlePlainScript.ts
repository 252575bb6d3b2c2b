import type { RolldownPlugin } from 'rolldown';
import { bundlePlainScripts } from './bundlePlainScripts.ts';

/** A module and all that it imports as the text of one plain script. */
export async function bundlePlainScript(file: string, plugins?: RolldownPlugin[]): Promise<string> {
  const scripts = await bundlePlainScripts([file], plugins);
  return scripts.get(file)!.text;
}
