import { type PageDocument, pages } from '../pages';

const LOGIN = 'city-app/login.html';

/** The pages to build: all, or those whose address contains the text in PAGES, and the login that they may ask for. */
export function wantedPages(): PageDocument[] {
  const { PAGES = '' } = process.env;
  const wanted = pages.filter(({ address }) => address.includes(PAGES));
  return [...wanted, ...pages.filter((page) => page.address === LOGIN && !wanted.includes(page))];
}
