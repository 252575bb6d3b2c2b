import { readLocalObject, writeLocal } from '../../../framework/runtime/store/localStore';

/** An entry is known by its name, which stands under one of two keys. */
type HistoryEntry = { name: string } | { NAME: string };

const nameOf = (entry: object): unknown =>
  (entry as { NAME?: string }).NAME ?? (entry as { name?: string }).name;

/** What the user looked for, the newest first. The store holds it as an object with the keys "0", "1", "2" … */
export const readHistory = <Entry extends HistoryEntry>(key: string): Entry[] =>
  Object.entries(readLocalObject(key) ?? {})
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([, entry]) => entry as Entry)
    .filter((entry) => entry && nameOf(entry));

/** Puts the entry first. Each name stands in a history once. */
export function addToHistory(key: string, entry: HistoryEntry): void {
  const others = readHistory(key).filter((other) => nameOf(other) !== nameOf(entry));
  writeLocal(key, JSON.stringify({ ...[entry, ...others] }));
}
