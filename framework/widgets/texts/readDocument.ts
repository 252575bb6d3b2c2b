import { fitToPhone } from './fitToPhone';
import { sanitizeMarkup } from './sanitizeMarkup';

declare global {
  interface Libraries {
    /** Reads what others have written. */
    readDocument: typeof readDocument;
  }
}

/** Sizes in pixels were meant for a screen 750 pixels wide: they grow with the phone. */
const scaleSizes = (markup: string) =>
  markup.replace(/font-size:(9|[12]\d|3[0-2])px;/g, (_, size) => `font-size:${(size / 75).toFixed(6)}rem;`);

/** Rules and notices are often typed line by line, with tags for single words at most. */
const withLines = (markup: string) =>
  /<(?!\/?(a|b|em|font|i|s|small|span|strong|sub|sup|u)\b)[!/a-z]/i.test(markup)
    ? markup
    : `<div style="white-space: pre-line">${markup.trim()}</div>`;

interface Reading {
  /** Where it comes from: its pictures and links may lie beside it. */
  page: string;
  /** In pixels, across. */
  room: number;
  /** Its links lead nowhere. */
  unlinked: boolean;
}

/** Makes what others have written safe, and fit for a phone. */
export function readDocument(markup: string, { page, room, unlinked }: Reading): DocumentFragment {
  const content = sanitizeMarkup(scaleSizes(withLines(markup)), page, unlinked);
  fitToPhone(content, room);
  return content;
}
