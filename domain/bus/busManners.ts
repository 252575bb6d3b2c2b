import { ReplyCode } from '../../contract/replyCodes';
import { textGlobal } from '../../framework/runtime/globals';
import type { Envelope } from '../../framework/server/envelope';

/** How the servers of the bus pages are asked: they serve several cities, and take their time. */
export const busManners = () => ({
  addressSuffix: `&citycode=${textGlobal('citycode')}`,
  timeoutMs: 10_000,
  isSuccess: ({ code }: Envelope) => code === ReplyCode.success,
});
