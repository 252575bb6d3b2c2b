import type { ListBody } from '../../contract/ApiCall';

/** Which page of a list, counted from 1. Phones send the numbers as numbers or as texts. */
export type PageAsked = Record<'PAGE_INDEX' | 'PAGE_CAPACITY', string | number>;

export function pageOf<Entry>(list: Entry[], { PAGE_INDEX, PAGE_CAPACITY }: PageAsked): Entry[] {
  const end = Number(PAGE_INDEX) * Number(PAGE_CAPACITY);
  return list.slice(end - Number(PAGE_CAPACITY), end);
}

/** The answer to a call that asks for a page of a list. */
export const listBody = <Entry>(list: Entry[], asked: PageAsked): ListBody<Entry> => ({
  COUNT: list.length,
  LIST: pageOf(list, asked),
});
