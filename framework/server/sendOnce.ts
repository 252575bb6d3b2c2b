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

  const unclear = findOut && unclearChange(call);
  const isSame = JSON.stringify(unclear?.deed) === JSON.stringify(deed);
  // Nobody has to know what became of something harmless that is no longer wanted.
  if (unclear && !call.isRepeatable && (isSame || !unclear.isHarmless)) {
    const sought = unclear.deed as Deed;
    let found = await (unclear.isHarmless ? findOut : look)(sought);
    if (found === false && restOf(unclear) > 0) {
      await pause(restOf(unclear));
      found = await look(sought);
    }
    if (found && !isSame) {
      settle(call);
      options.whenOther?.(found);
      return {};
    }
    if (found || (found === undefined && !unclear.isHarmless)) return end(found);
  }

  // The page may be closed before the answer comes.
  if (findOut) noteUnclear(call, { deed, isHarmless });
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  const isLost = failure && mayBeDone(failure);
  if (findOut && isLost) noteUnclear(call, { deed, isHarmless, isLost });
  // What was unclear before may be refused because it is done.
  if (isLost || (failure && unclear)) {
    const found = await look(deed as Deed);
    if (found !== false) return end(found);
  }
  if (!isLost) settle(call);
  return outcome;
}
