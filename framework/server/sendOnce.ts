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

const NEXT_LOOK = 2000;
/** As long as the city may be at work on it. */
const LOOKS_EVERY = 5000;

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
  const { deed, findOut, isHarmless, quiet, whenUnclear = toastUnclear } = options;
  const end = (body: Sent<Body> | undefined) => {
    if (!body) {
      if (!quiet) whenUnclear();
      return {};
    }
    settle(call);
    callDone(call.path);
    return { reply: { body } };
  };

  /** A connection that has just died is back soon. */
  const look = async (sought: Deed) => {
    const found = await findOut?.(sought);
    if (found !== undefined || !findOut) return found;
    await pause(NEXT_LOOK);
    return findOut(sought);
  };

  const earlier = findOut && unclearChange(call);
  if (earlier && !call.isRepeatable) {
    const { isHarmless: mayGoAgain } = earlier;
    const isSame = JSON.stringify(earlier.deed) === JSON.stringify(deed);
    const ask = () => (mayGoAgain ? findOut : look)(earlier.deed as Deed);
    let found = await ask();
    const mayCome = () => found === false && (isSame || !mayGoAgain) && restOf(earlier) > 0;
    while (mayCome()) {
      await pause(Math.min(restOf(earlier), LOOKS_EVERY));
      found = await ask();
    }
    if (found === undefined && !mayGoAgain) return end(found);
    if (found && isSame) return end(found);
    if (found) {
      settle(call);
      options.whenOther?.(found);
      if (!mayGoAgain) return {};
    }
  }

  // The page may be closed before the answer comes.
  if (findOut) noteUnclear(call, { deed, isHarmless });
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const lostAt = failure && mayBeDone(failure) && Date.now();
  // What was unclear before may be refused because it is done.
  if (lostAt || (failure && earlier)) {
    const found = await look(deed as Deed);
    // A page that is loaded anew loses its answers too, but does not get here: the city may be long at work.
    if (lostAt && findOut) noteUnclear(call, { deed, isHarmless, lostAt });
    if (found !== false) return end(found);
  }
  if (!lostAt) settle(call);
  return outcome;
}
