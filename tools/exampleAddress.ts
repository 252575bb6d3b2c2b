import type { PageDocument } from '../pages';

/** The address at which a page has something to show. */
export const exampleAddress = ({ address, example }: PageDocument): string =>
  example ? `${address}?${example}` : address;
