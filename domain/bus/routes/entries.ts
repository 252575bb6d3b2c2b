import { readLocalList, writeLocal } from '../../../framework/runtime/store/localStore';

// Two entries of a stored list are the same when their texts are, so build an entry with its keys in one order.

const isSame = (a: object) => {
  const text = JSON.stringify(a);
  return (b: object) => JSON.stringify(b) === text;
};

const change = (key: string, how: (entries: object[]) => object[]) =>
  writeLocal(key, JSON.stringify(how(readLocalList(key))));

export const removeEntry = (key: string, entry: object): void =>
  change(key, (entries) => entries.filter((other) => !isSame(entry)(other)));

/** Puts the new entry in the old one's place, or at the end when neither is there. */
export const replaceEntry = (key: string, old: object, entry: object): void =>
  change(key, (entries) => {
    const replaced = entries.map((other) => (isSame(old)(other) ? entry : other));
    return replaced.some(isSame(entry)) ? replaced : [...replaced, entry];
  });

export const putEntryFirst = (key: string, entry: object): void =>
  change(key, (entries) => [entry, ...entries.filter((other) => !isSame(entry)(other))]);
