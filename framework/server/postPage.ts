import type { ApiCall, ListBody, PageIndex } from '../../contract/ApiCall';
import { post } from './post';
import { list, number, type Sent, text } from './sent';

/**
 * Asks for a page of a list, as a SPullPanel wants it; undefined when the call failed. Some calls take no size: 0. A list
 * goes on until a page of it comes without entries, unless all of it fits the first. Where entries are groups, such as
 * months, nobody knows what fits: one can be empty, and the total may count groups or what they hold.
 */
export async function postPage<Own extends object, Entry, Item>(
  call: ApiCall<Own & PageIndex, ListBody<Entry>>,
  own: Own,
  pageIndex: number,
  read: (entry: Sent<Entry>) => Item | readonly Item[],
  size = 10,
  quiet = false,
) {
  const parameters = { ...own, ...(size && { PAGE_CAPACITY: size }), PAGE_INDEX: pageIndex };
  const body = await post(call, parameters, { quiet });
  if (!body) return undefined;
  const total = text(body.COUNT) ? number(body.COUNT) : undefined;
  const entries = list(body.LIST).map(read);
  return {
    items: entries.flat() as Item[],
    total,
    mayGoOn: entries.length > 0 && (pageIndex > 1 || number(total) > size || entries.some(Array.isArray)),
    source: JSON.stringify(body.LIST),
  };
}
