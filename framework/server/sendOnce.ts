import type { ApiCall } from '../../contract/ApiCall';
import type { ExchangeOptions } from './exchange';
import { callDone, type Outcome, send } from './send';
import type { Sent } from './sent';
import {
  awaited,
  isUnclear,
  type LookOptions,
  lookAgain,
  lookForChange,
  mayBeDone,
  noteUnclear,
  settle,
} from './unclearChanges';

/**
 * Sends a change that must not be made twice. When nobody knows whether it was made, the page finds out, and does so
 * again before it sends the same once more. Without reply and failure that can't be told, which the user knows by then.
 */
export async function sendOnce<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: ExchangeOptions & LookOptions<Body>,
): Promise<Outcome<{ body: Sent<Body> }>> {
  const tell = (found: Sent<Body> | undefined) => {
    if (found) callDone(call.path);
    return { reply: found && { body: found } };
  };
  const canLook = Boolean(options.findOut);
  const wasUnclear = canLook && isUnclear(call);
  if (wasUnclear && !call.isRepeatable) {
    const found = await lookAgain(call, options);
    if (found !== false) return tell(found);
  }
  // The page may be closed before the answer comes.
  if (canLook) noteUnclear(call);
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const isLost = failure && mayBeDone(failure);
  if (isLost && canLook) noteUnclear(call);
  // What was unclear before may be refused because it is done.
  if (isLost || (failure && wasUnclear)) {
    const found = await lookForChange(call, options);
    if (found !== false) return tell(found);
  }
  if (!isLost) settle(call);
  return outcome;
}
