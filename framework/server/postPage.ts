import type { ApiCall, ListBody, PageIndex } from '../../contract/ApiCall';
import { post } from './post';
import { list, number, type Sent } from './sent';

/**
 * Asks for a page of a list, as a SPullPanel wants it; undefined when the call failed. Some calls take no size: 0. An entry
 * such as a month can hold several items.
 */
export async function postPage<Own extends object, Entry, Item>(
  call: ApiCall<Own & PageIndex, ListBody<Entry>>,
  own: Own,
  pageIndex: number,
  read: (entry: Sent<Entry>) => Item | readonly Item[],
  size = 10,
  quiet = false,
): Promise<{ items: Item[]; total: number } | undefined> {
  const parameters = { ...own, ...(size && { PAGE_CAPACITY: size }), PAGE_INDEX: pageIndex };
  const body = await post(call, parameters, { quiet });
  return body && { items: list(body.LIST).flatMap(read), total: number(body.COUNT) };
}
