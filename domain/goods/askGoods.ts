import type { ApiCall } from '../../contract/ApiCall';
import { UNKNOWN_DRAW } from '../../contract/draws';
import { UNKNOWN_GOODS } from '../../contract/goods';
import { ReplyCode, SERVER_FAULTS } from '../../contract/replyCodes';
import { UNKNOWN_TRIAL } from '../../contract/trials';
import { ask, type CallOptions } from '../../framework/server/post';
import type { Sent } from '../../framework/server/sent';

/** Refusals that say nothing of the goods: the session has ended, or the server has a fault. */
const OTHER_TROUBLES = [ReplyCode.sessionInvalid, ...SERVER_FAULTS];

/** Refusals that say clearly that there are no such goods, trials or draws. */
const GONE: string[] = [UNKNOWN_GOODS, ...UNKNOWN_TRIAL, ...UNKNOWN_DRAW];

/**
 * Asks for goods. Gives null when there are none, undefined when the city cannot say now. What the page shows already is
 * gone only when the city says so.
 */
export async function askGoods<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  shown: object | undefined,
  options?: CallOptions,
): Promise<Sent<Body> | null | undefined> {
  const reply = await ask(call, parameters, options);
  if (reply?.ok) return reply.body;
  if (!reply || OTHER_TROUBLES.includes(reply.code)) return undefined;
  return shown && !GONE.includes(reply.code) ? undefined : null;
}
