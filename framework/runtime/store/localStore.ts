import { isRecord } from '../isRecord';
import { consoleWrite } from '../log';

/** The text stored under the key; empty when there is none. */
export function readLocal(key: string): string {
  try {
    return localStorage.getItem(key) ?? '';
  } catch {
    return '';
  }
}

/** The object that a JSON text holds; undefined when there is none that can be read. */
export function parseObject(text = ''): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** The object stored under the key as JSON text, as above. */
export const readLocalObject = (key: string): Record<string, unknown> | undefined =>
  parseObject(readLocal(key));

/** The records of the list that a JSON text holds; none when there is no list that can be read. */
export function parseList(text = ''): Record<string, unknown>[] {
  try {
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) ? value.filter(isRecord) : [];
  } catch {
    return [];
  }
}

/** The records of the list stored under the key as JSON text, as above. */
export const readLocalList = (key: string): Record<string, unknown>[] => parseList(readLocal(key));

/** Stores the text. A full store must not stop a page. */
export function writeLocal(key: string, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch (error) {
    consoleWrite(`${key}: ${error}`, true);
  }
}

export function removeLocal(key: string): void {
  try {
    localStorage.removeItem(key);
  } catch {
    // What cannot be reached is not there.
  }
}

/** Empties the store, but for the keys that stay. */
export function clearLocal(stays: (key: string) => boolean): void {
  try {
    for (const key of Object.keys(localStorage)) if (!stays(key)) removeLocal(key);
  } catch {
    // Nothing was there.
  }
}
