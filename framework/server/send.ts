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

/** Whether the server has taken a signature of this page: then the phone's clock is right. */
let isTrusted = false;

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
    isTrusted = true;
    callDone(call.path);
    return { reply };
  }
  const goesAgain = !isAgain && call.isRepeatable && !call.isOncePerTap;
  if (reply instanceof HTTPException) {
    if (goesAgain && reply.status === 0) return send(call, parameters, options, true);
    return fail(reply);
  }
  const failure = new KQException(buildApiUrl(call.path), reply.code, reply.message);
  if (!failsCheck(failure)) {
    isTrusted = true;
    return { reply, ...fail(failure) };
  }
  // The connection has died. A question can simply be asked again.
  if (goesAgain || (!isAgain && !call.changes)) return send(call, parameters, options, true);
  // Signed anew it is no copy, nor, most likely, is a page's first call by a tap: the clock is wrong, and the server says so.
  const isClockWrong = isAgain || (call.isOncePerTap && !isTrusted);
  return fail(isClockWrong ? failure : new HTTPException(0, failure.path));
}

function fail(failure: CallFailure) {
  logFailure(failure);
  return { failure };
}
