import { webAddress } from '../runtime/places/webAddress';
import { moduleTokenToUrl } from './moduleLoader';

/** Where an ad, a notice or a task leads. Neither is there for a text that names nothing. */
interface Target {
  /** An address of the web, or one for the shell. */
  outside?: string;
  /** The address of a page of the app. */
  page?: string;
}

/** Reads a text that people have typed, with blanks around it and with their mistakes. */
export function readTarget(typed: string): Target {
  const text = typed.trim();
  const outside = /^kqapp:\/\//i.test(text) ? text : webAddress(text);
  return outside ? { outside } : { page: moduleTokenToUrl(text) };
}

/** Whether a text opens anything. */
export function leadsOn(typed: string): boolean {
  const { outside, page } = readTarget(typed);
  return Boolean(outside ?? page);
}
