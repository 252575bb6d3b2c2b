import type { ApiCall } from '../../contract/ApiCall';
import { findIn } from './findIn';
import { list, number, type Sent, text } from './sent';
import type { Finding } from './unclearChanges';

// A list often tells what became of a change that nobody has confirmed.

/** Makes a check for entries that say these values, be it as texts or as numbers. */
export const saying =
  <Entry extends Record<string, unknown>>(values: Entry) =>
  (entry: { readonly [Key in keyof Entry]?: unknown }): boolean =>
    Object.entries(values).every(([key, value]) =>
      typeof value === 'number' ? number(entry[key], Number.NaN) === value : text(entry[key]) === value,
    );

/** Looks for the newest entry that fits. */
export const findEntry = <Parameters, Entry>(
  call: ApiCall<Parameters, { LIST: Entry[] }>,
  parameters: Parameters,
  fits: (entry: Sent<Entry>) => boolean,
): Promise<Finding<Sent<Entry>>> => findIn(call, parameters, ({ LIST }) => list<Entry>(LIST).find(fits));

type Asked<Given, Entry> = Parameters<typeof findEntry<Given, Entry>>;

/** As findEntry, for a call whose yes says no more than that: whether there is such an entry now. */
export const findThere = async <Given, Entry>(...asked: Asked<Given, Entry>) =>
  (await findEntry(...asked)) && {};

/** As findThere, for what was to be taken away: whether there is no such entry any more. */
export async function findGone<Given, Entry>(...asked: Asked<Given, Entry>) {
  const found = await findEntry(...asked);
  return found === false ? {} : found && false;
}
