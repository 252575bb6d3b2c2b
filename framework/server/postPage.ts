import type { ApiCall, ListBody, PageParameters } from '../../contract/ApiCall';
import { post } from './post';
import { list, number, type Sent } from './sent';

/** Asks for a page of a list, as a SPullPanel wants it; undefined when the call failed. Some calls take no size: 0. */
export async function postPage<Own extends object, Entry, Item>(
  call: ApiCall<Own & PageParameters, ListBody<Entry>>,
  own: Own,
  pageIndex: number,
  read: (entry: Sent<Entry>) => Item,
  size = 10,
): Promise<{ items: Item[]; total: number } | undefined> {
  const body = await post(call, {
    ...own,
    ...(size && { PAGE_CAPACITY: size }),
    PAGE_INDEX: pageIndex,
  } as Own & PageParameters);
  return body && { items: list(body.LIST).map(read), total: number(body.COUNT) };
}
