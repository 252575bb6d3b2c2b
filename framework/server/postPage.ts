import type { ApiCall, ListBody, PageIndex } from '../../contract/ApiCall';
import { post } from './post';
import { list, number, type Sent, text } from './sent';

/**
 * Asks for a page of a list, as a SPullPanel wants it; undefined when the call failed. Some calls take no size: 0. An entry
 * such as a month can hold several items, and the total may count either: a list goes on until a page of it is empty,
 * unless all of it fits the first.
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
  return {
    items: list(body.LIST).flatMap(read),
    total,
    mayGoOn: pageIndex > 1 || number(total) > size,
    source: JSON.stringify(body.LIST),
  };
}
