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

/** The object stored under the key as JSON text; undefined when there is none that can be read. */
export function readLocalObject(key: string): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(readLocal(key));
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** The records of the list stored under the key as JSON text; none when there is no list that can be read. */
export function readLocalList(key: string): Record<string, unknown>[] {
  try {
    const value: unknown = JSON.parse(readLocal(key));
    return Array.isArray(value) ? value.filter(isRecord) : [];
  } catch {
    return [];
  }
}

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
