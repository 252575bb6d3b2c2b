import type { ApiCall } from '../../contract/ApiCall';
import type { ExchangeOptions } from './exchange';
import { callDone, type Outcome, send } from './send';
import type { Sent } from './sent';
import {
  awaited,
  type FindOutOptions,
  mayBeDone,
  noteUnclear,
  settle,
  toastUnclear,
  type Unclear,
  unclearChange,
} from './unclearChanges';

/** What the city has not done so long after its answer was lost, it will not do. */
const SETTLES_WITHIN = 5000;
/** As above, after it was sent: a page that is loaded anew hears of no answer. */
const ANSWERS_WITHIN = 20_000;
/** A connection that has just died is back soon. One that is silent for long is not. */
const NEXT_LOOK = 2000;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Sends a change that must not be made twice. When nobody knows whether it was made, the page finds out, and does so
 * again before it sends the same once more. Without reply and failure that can't be told, or something else was made
 * before: the user knows by then.
 */
export async function sendOnce<Parameters, Body, Deed extends object>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: ExchangeOptions & FindOutOptions<Body, Deed> & { quiet?: boolean },
): Promise<Outcome<{ body: Sent<Body> }>> {
  const { deed = {}, isHarmless = false, quiet, whenUnclear = toastUnclear } = options;
  let { findOut } = options;
  const end = (body: Sent<Body> | undefined) => {
    if (body) {
      settle(call);
      callDone(call.path);
    } else if (!quiet) whenUnclear();
    return { reply: body && { body } };
  };
  const look = async (sought: Pick<Unclear, 'deed' | 'isHarmless' | 'sentAt'>) => {
    const ask = () => findOut?.(sought.deed as Deed, sought.sentAt);
    const askedAt = performance.now();
    const found = await ask();
    const isSilent = performance.now() - askedAt > SETTLES_WITHIN;
    if (found !== undefined || !findOut || sought.isHarmless || isSilent) return found;
    await pause(NEXT_LOOK);
    return ask();
  };

  const earlier = findOut && unclearChange(call);
  if (earlier && !call.isRepeatable) {
    let found = await look(earlier);
    // Whatever has become of the phone's clock meanwhile.
    let rest = Math.min(ANSWERS_WITHIN, earlier.settlesIn, earlier.time + earlier.settlesIn - Date.now());
    for (; found === false && rest > 0; rest -= SETTLES_WITHIN) {
      await pause(Math.min(rest, SETTLES_WITHIN));
      found = await look(earlier);
    }
    const isSame = JSON.stringify(earlier.deed) === JSON.stringify(deed);
    if (found && !isSame) {
      settle(call);
      if (options.whenOther?.(found)) return {};
    } else if (found || (found === undefined && !earlier.isHarmless)) return end(found);
    // What is found from now on may be the other one.
    else if (found === undefined && !isSame) findOut = undefined;
  }

  const sent = { deed, isHarmless, sentAt: Date.now() };
  // The page may be closed before the answer comes.
  if (findOut) noteUnclear(call, { ...sent, settlesIn: isHarmless ? SETTLES_WITHIN : ANSWERS_WITHIN });
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const isLost = failure && mayBeDone(failure);
  // What was unclear before may be refused because it is done.
  if (isLost || (failure && earlier)) {
    const settledAt = Date.now() + SETTLES_WITHIN;
    const found = await look(sent);
    // Not before: a page that is being loaded anew loses its answer too, and the city may be long at work.
    if (findOut && isLost) noteUnclear(call, { ...sent, settlesIn: settledAt - Date.now() });
    if (found || (found === undefined && !isHarmless)) return end(found);
  }
  if (!isLost) settle(call);
  return outcome;
}
