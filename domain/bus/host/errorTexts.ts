import { textGlobal } from '../../../framework/runtime/globals';

/** What the operator wants users to read for a result code. */
export interface ErrorText {
  key: string;
  text: string;
}

/** The operator's texts; none when the file cannot be read. */
export async function errorTexts(): Promise<ErrorText[]> {
  try {
    const file = await (await fetch(textGlobal('error_txt'))).text();
    const entries = new DOMParser().parseFromString(file, 'text/xml').querySelectorAll('entry');
    return [...entries].map((entry) => ({
      key: entry.getAttribute('key') ?? '',
      text: entry.textContent.trim(),
    }));
  } catch {
    return [];
  }
}
