import type { ApiCall } from '../../contract/ApiCall';
import { toast } from '../runtime/toast';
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
  const end = (body: Sent<Body> | false | undefined) => {
    if (body) {
      settle(call);
      callDone(call.path);
    } else if (!quiet) whenUnclear();
    return body ? { reply: { body } } : {};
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
  /** What has become of the earlier one. */
  let found: Sent<Body> | false | undefined = false;
  if (earlier && !call.isRepeatable) {
    found = await look(earlier);
    // Whatever has become of the phone's clock meanwhile.
    let rest = Math.min(ANSWERS_WITHIN, earlier.settlesIn, earlier.time + earlier.settlesIn - Date.now());
    for (; found === false && rest > 0; rest -= SETTLES_WITHIN) {
      await pause(Math.min(rest, SETTLES_WITHIN));
      found = await look(earlier);
    }
    const isBinding = found !== false && !earlier.isHarmless;
    if (isSame && (found || isBinding)) return end(found);
    if (isBinding && !found) {
      toast('刚才提交的还没有结果，请稍后再试');
      return {};
    }
    if (isBinding && found && whenOther) {
      settle(call);
      whenOther(found);
      return {};
    }
  }

  // Beside another one that does no harm either, what is found from now on may be that.
  const isMixed = found !== false && !isSame && isHarmless;
  const sentAt = earlier && isSame ? earlier.sentAt : Date.now();
  const sent = { deed: isMixed ? { ...deed, isMixed } : deed, isHarmless, sentAt };
  // The page may be closed before the answer comes.
  if (findOut) noteUnclear(call, sent);
  awaited.add(call);
  const outcome = await send(call, parameters, options).finally(() => awaited.delete(call));
  const { failure } = outcome;
  if (failure && mayBeDone(failure)) {
    const settledAt = Date.now() + SETTLES_WITHIN;
    const made = isMixed ? undefined : await look(sent);
    // Not before: a page that is being loaded anew loses its answer too, and the city may be long at work.
    if (findOut) noteUnclear(call, sent, settledAt - Date.now());
    return made || (made === undefined && !isHarmless) ? end(made) : outcome;
  }
  settle(call);
  if (!failure || !earlier) return outcome;
  if (isRefusal(failure)) {
    // The earlier one may be why.
    found ||= await look(earlier);
    if (found && isSame) return end(found);
    if (found) whenOther?.(found);
  }
  if (found !== false) noteUnclear(call, earlier, 0);
  return outcome;
}
