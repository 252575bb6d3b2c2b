import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import * as current from '../deployment/current';
import { wrongSettings } from './wrongSettings';

/** The settings of an operator's file, otherwise those of the simulated city. */
export async function readSettings(file = process.env.DEPLOYMENT): Promise<typeof current> {
  if (!file) return current;
  const settings = await import(pathToFileURL(resolve(file)).href);
  const wrong = wrongSettings(settings);
  if (wrong.length) throw new Error(`${file}: ${wrong.join(', ')}`);
  return settings;
}
