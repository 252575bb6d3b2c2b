import type { ApiCall } from '../../contract/ApiCall';
import { toast } from '../runtime/toast';
import type { ExchangeOptions } from './exchange';
import { isRefusal, mayBeDone } from './failures';
import { callDone, type Outcome, send } from './send';
import type { Sent } from './sent';
import {
  ANSWERS_WITHIN,
  awaited,
  type Finding,
  type FindOut,
  type FindOutOptions,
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

/** Looks for a change, and once more when nothing is heard of it at once. */
async function look<Found>(
  findOut: FindOut<never, Found>,
  { deed, sentAt, isHarmless }: Omit<Unclear, 'settlesIn'>,
): Promise<Finding<Found>> {
  const ask = () => findOut(deed as never, sentAt, isHarmless);
  const askedAt = performance.now();
  const found = await ask();
  const isSilent = performance.now() - askedAt > SETTLES_WITHIN;
  if (found !== undefined || isHarmless || isSilent) return found;
  await pause(NEXT_LOOK);
  return ask();
}

/** Looks for an earlier change until it is there, or the city can no longer be at work on it. */
async function lookUntilSettled<Found>(
  findOut: FindOut<never, Found>,
  earlier: Unclear & { time: number },
): Promise<Finding<Found>> {
  let found = await look(findOut, earlier);
  // Whatever has become of the phone's clock meanwhile.
  let rest = Math.min(ANSWERS_WITHIN, earlier.settlesIn, earlier.time + earlier.settlesIn - Date.now());
  for (; found === false && rest > 0; rest -= SETTLES_WITHIN) {
    await pause(Math.min(rest, SETTLES_WITHIN));
    found = await look(findOut, earlier);
  }
  return found;
}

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
  const end = (made: Finding<Sent<Body>>) => {
    if (made) {
      settle(call);
      callDone(call.path);
    } else if (!quiet) whenUnclear();
    return made ? { reply: { body: made } } : {};
  };

  const earlier = findOut && unclearChange(call);
  const isSame = JSON.stringify(earlier?.deed) === JSON.stringify(deed);
  /** What has become of the earlier one. */
  let found: Finding<Sent<Body>> = false;
  if (earlier && !call.isRepeatable) found = await lookUntilSettled(findOut, earlier);
  if (isSame && found) return end(found);
  if (found !== false && !earlier?.isHarmless) {
    if (isSame) return end(found);
    if (!found) {
      toast('刚才提交的还没有结果，请稍后再试');
      return {};
    }
    if (whenOther) {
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
    const made = findOut && !isMixed ? await look(findOut, sent) : undefined;
    // Not before: a page that is being loaded anew loses its answer too, and the city may be long at work.
    if (findOut) noteUnclear(call, sent, settledAt - Date.now());
    return made || (made === undefined && !isHarmless) ? end(made) : outcome;
  }
  settle(call);
  if (!failure || !findOut || !earlier) return outcome;
  if (isRefusal(failure)) {
    // The earlier one may be why.
    found ||= await look(findOut, earlier);
    if (found && isSame) return end(found);
    if (found) whenOther?.(found);
  }
  if (found !== false) noteUnclear(call, earlier, 0);
  return outcome;
}
