import type { ApiCall } from '../../contract/ApiCall';
import type { ExchangeOptions } from './exchange';
import { callDone, type Outcome, send } from './send';
import type { Sent } from './sent';
import {
  awaited,
  type FindOutOptions,
  mayBeDone,
  noteUnclear,
  restOf,
  settle,
  toastUnclear,
  unclearChange,
} from './unclearChanges';

/** What the city has not done so long after its answer was lost, it will not do. */
const SETTLES_WITHIN = 5000;
/** As above, after it was sent: a page that is loaded anew hears of no answer. */
const ANSWERS_WITHIN = 20_000;
/** A connection that has just died is back soon. */
const NEXT_LOOK = 2000;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Sends a change that must not be made twice. When nobody knows whether it was made, the page finds out, and does so
 * again before it sends the same once more. Without reply and failure that can't be told, or something else was made
 * before: the user knows by then.
 */
export async function sendOnce<Parameters, Body, Deed>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: ExchangeOptions & FindOutOptions<Body, Deed> & { quiet?: boolean },
): Promise<Outcome<{ body: Sent<Body> }>> {
  const { deed, findOut, quiet, whenUnclear = toastUnclear } = options;
  const end = (body: Sent<Body> | undefined) => {
    if (body) {
      settle(call);
      callDone(call.path);
    } else if (!quiet) whenUnclear();
    return { reply: body && { body } };
  };
  const look = async (sought: Deed, since: number) => {
    const found = await findOut?.(sought, since);
    if (found !== undefined || !findOut) return found;
    await pause(NEXT_LOOK);
    return findOut(sought, since);
  };

  const earlier = findOut && unclearChange(call);
  if (earlier && !call.isRepeatable) {
    const ask = () => look(earlier.deed as Deed, earlier.sentAt);
    let found = await ask();
    while (found === false && restOf(earlier) > 0) {
      await pause(Math.min(restOf(earlier), SETTLES_WITHIN));
      found = await ask();
    }
    const isSame = JSON.stringify(earlier.deed) === JSON.stringify(deed);
    if (found && !isSame) {
      settle(call);
      if (options.whenOther?.(found)) return {};
    } else if (found !== false) return end(found);
  }

  // The page may be closed before the answer comes.
  const sentAt = Date.now();
  if (findOut) noteUnclear(call, { deed, sentAt, settlesIn: ANSWERS_WITHIN });
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const isLost = failure && mayBeDone(failure);
  // What was unclear before may be refused because it is done.
  if (isLost || (failure && earlier)) {
    const found = await look(deed as Deed, sentAt);
    // Not before: a page that is being loaded anew loses its answer too, and the city may be long at work.
    if (findOut && isLost) noteUnclear(call, { deed, sentAt, settlesIn: SETTLES_WITHIN });
    if (found !== false) return end(found);
  }
  if (!isLost) settle(call);
  return outcome;
}
