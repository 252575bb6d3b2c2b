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

export function clearLocal(): void {
  try {
    localStorage.clear();
  } catch {
    // Nothing was there.
  }
}
