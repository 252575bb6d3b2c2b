import type { ApiCall } from '../../contract/ApiCall';
import type { ExchangeOptions } from './exchange';
import { isRefusal } from './failures';
import { callDone, type Outcome, send } from './send';
import type { Sent } from './sent';
import {
  ANSWERS_WITHIN,
  awaited,
  type FindOutOptions,
  mayBeDone,
  noteUnclear,
  SETTLES_WITHIN,
  settle,
  toastUnclear,
  type Unclear,
  unclearChange,
} from './unclearChanges';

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
  const { deed = {}, isHarmless = false, quiet, findOut, whenOther, whenUnclear = toastUnclear } = options;
  const end = (body: Sent<Body> | undefined) => {
    if (body) {
      settle(call);
      callDone(call.path);
    } else if (!quiet) whenUnclear();
    return { reply: body && { body } };
  };
  const look = async (sought: Omit<Unclear, 'settlesIn'>) => {
    const ask = () => findOut?.(sought.deed as Deed, sought.sentAt, sought.isHarmless);
    const askedAt = performance.now();
    const found = await ask();
    const isSilent = performance.now() - askedAt > SETTLES_WITHIN;
    if (found !== undefined || !findOut || sought.isHarmless || isSilent) return found;
    await pause(NEXT_LOOK);
    return ask();
  };

  const earlier = findOut && unclearChange(call);
  const isSame = JSON.stringify(earlier?.deed) === JSON.stringify(deed);
  /** What the user has sent before, and does not want any more. */
  let other: Sent<Body> | false | undefined;
  let canBeFound = Boolean(findOut);
  if (earlier && !call.isRepeatable) {
    let found = await look(earlier);
    // Whatever has become of the phone's clock meanwhile.
    let rest = Math.min(ANSWERS_WITHIN, earlier.settlesIn, earlier.time + earlier.settlesIn - Date.now());
    for (; found === false && rest > 0; rest -= SETTLES_WITHIN) {
      await pause(Math.min(rest, SETTLES_WITHIN));
      found = await look(earlier);
    }
    if (found && !isSame) {
      settle(call);
      if (whenOther?.(found, false)) return {};
      other = found;
    } else if (found || (found === undefined && !earlier.isHarmless)) return end(found);
    // Where neither does harm, what is found from now on may be the other one.
    else canBeFound = found === false || isSame || !isHarmless;
  }

  const sent = { deed, isHarmless, sentAt: earlier && isSame ? earlier.sentAt : Date.now() };
  // The page may be closed before the answer comes.
  if (canBeFound) noteUnclear(call, sent);
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const isLost = failure && mayBeDone(failure);
  const isRefused = earlier && failure && isRefusal(failure);
  // What was unclear before may be refused because it is done.
  if (isLost || (isRefused && isSame)) {
    const settledAt = Date.now() + SETTLES_WITHIN;
    const found = canBeFound ? await look(sent) : undefined;
    // Not before: a page that is being loaded anew loses its answer too, and the city may be long at work.
    if (canBeFound && isLost) noteUnclear(call, sent, settledAt - Date.now());
    if (found || (found === undefined && !isHarmless)) return end(found);
  } else if (isRefused) {
    // What was sent before may be in its way.
    other ||= await look(earlier);
    if (other) whenOther?.(other, true);
  }
  if (!isLost) settle(call);
  return outcome;
}
