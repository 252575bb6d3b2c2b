import type { City } from './answer';

/** The address of a page of the city's static host with a title and a text. */
export const articleAddress = (city: City, title: string, text: string): string =>
  `${city.url}/zdk/static/article.html?${new URLSearchParams({ title, text })}`;
