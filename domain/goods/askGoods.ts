import type { ApiCall } from '../../contract/ApiCall';
import { ask } from '../../framework/server/post';
import type { Sent } from '../../framework/server/sent';

/** Refusals that say nothing of the goods: the session has ended, or the server has a fault. */
const OTHER_TROUBLES = ['400004', '400011', '400003'];

/** Asks for goods. Gives null when there are none, undefined when the city cannot say now. */
export async function askGoods<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
): Promise<Sent<Body> | null | undefined> {
  const reply = await ask(call, parameters);
  if (reply?.ok) return reply.body;
  return reply && !OTHER_TROUBLES.includes(reply.code) ? null : undefined;
}
