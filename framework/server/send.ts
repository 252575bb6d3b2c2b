import type { ApiCall } from '../../contract/ApiCall';
import { type ExchangeOptions, exchange, type Reply } from './exchange';
import { type CallFailure, failsCheck, HTTPException, KQException } from './failures';
import { logFailure } from './logRequest';
import { buildApiUrl } from './serverManners';

let afterCall: ((path: string) => void) | undefined;

/** Runs after every successful call, once the page has its answer. */
export const setAfterCall = (run: typeof afterCall): void => {
  afterCall = run;
};

/** The last reply was that a call fails the check. For a browser's copy that comes once, from a wrong clock every time. */
let hasJustFailed = false;

export const callDone = (path: string) => setTimeout(() => afterCall?.(path));

/** What came of a call: its reply, if there was one, and why that is no yes. */
export interface Outcome<Answer> {
  reply?: Answer;
  failure?: CallFailure;
}

/** Sends a call, and once more when its connection dies and that does no harm. */
export async function send<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: ExchangeOptions,
  isAgain = false,
): Promise<Outcome<Reply<Body>>> {
  const reply = await exchange(call, parameters, options);
  if (!(reply instanceof HTTPException) && reply.ok) {
    hasJustFailed = false;
    callDone(call.path);
    return { reply };
  }
  const goesAgain = !isAgain && call.isRepeatable && !call.isOncePerTap;
  if (reply instanceof HTTPException) {
    if (goesAgain && reply.status === 0) return send(call, parameters, options, true);
    return fail(reply);
  }
  const failure = new KQException(buildApiUrl(call.path), reply.code, reply.message);
  const isClockWrong = hasJustFailed;
  hasJustFailed = failsCheck(failure);
  if (!hasJustFailed) return { reply, ...fail(failure) };
  // The connection has died. A question can simply be asked again.
  if (goesAgain || (!isAgain && !call.changes)) return send(call, parameters, options, true);
  // Of a wrong clock the server's own words tell.
  return fail(isClockWrong ? failure : new HTTPException(0, failure.path));
}

function fail(failure: CallFailure) {
  logFailure(failure);
  return { failure };
}
