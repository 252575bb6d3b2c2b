import { ReplyCode } from '../../contract/replyCodes';
import { textGlobal } from '../../framework/runtime/globals';
import { setServerManners } from '../../framework/server/serverManners';
import { setTicketManners } from './setTicketManners';

/** Older servers are asked as by bus pages: they serve several cities, and take their time. */
export function setOlderTicketManners(): void {
  setTicketManners(10_000);
  setServerManners({
    addressSuffix: `&citycode=${textGlobal('citycode')}`,
    isSuccess: ({ code }) => code === ReplyCode.success,
  });
}
