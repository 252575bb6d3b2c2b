import type { ApiCall } from '../../contract/ApiCall';
import { fire } from '../runtime/eventBus';
import { LoginEvent } from '../runtime/events';
import { harmless, logMessage } from '../runtime/log';
import { readLocal, writeLocal } from '../runtime/store/localStore';
import { appSession } from '../runtime/store/session';
import { type ExchangeOptions, exchange, type Reply, readReply } from './exchange';
import { type CallFailure, HTTPException, KQException } from './failures';
import { logFailure } from './logRequest';
import type { Sent } from './sent';
import { buildApiUrl, manners } from './serverManners';
import { type FindOutOptions, isCopy, isUnclear, lookForChange, mayBeDone } from './unclearChanges';

export interface CallOptions extends ExchangeOptions {
  /** Nobody has asked for this: a failure needs no word. Only a session that has ended still leads to the login. */
  quiet?: boolean;
  /** Deals with a failure in the page's own way; false leaves it to the usual report. */
  onFailure?: (failure: CallFailure) => boolean;
}

let afterCall: ((path: string) => void) | undefined;

/** Runs after every successful call, once the page has its answer. */
export const setAfterCall = (run: typeof afterCall): void => {
  afterCall = run;
};

const callDone = (path: string) => setTimeout(() => afterCall?.(path));

/** Sends a call. Gives its reply, if there was one, and why that is no yes. */
async function send<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions,
  isAgain = false,
): Promise<{ reply?: Reply<Body>; failure?: CallFailure }> {
  const reply = await exchange(call, parameters, options);
  if (!(reply instanceof HTTPException) && reply.ok) {
    callDone(call.path);
    return { reply };
  }
  const goesAgain = !isAgain && call.isRepeatable && !call.isOncePerTap;
  if (reply instanceof HTTPException) {
    if (goesAgain && reply.status === 0) return send(call, parameters, options, true);
    return fail(reply);
  }
  const failure = new KQException(buildApiUrl(call.path), reply.code, reply.message);
  if (!isCopy(failure)) return { reply, ...fail(failure) };
  // The connection has died. A question can simply be asked again.
  if (goesAgain || (!isAgain && !call.changes)) return send(call, parameters, options, true);
  return fail(new HTTPException(0, failure.path));
}

function fail(failure: CallFailure) {
  logFailure(failure);
  return { failure };
}

/**
 * Tells the user what went wrong, if nobody else does. Who has logged in before the call, and no longer is, gets to the
 * login also from a quiet one.
 */
function report(failure: CallFailure, { quiet, onFailure, withoutSession }: CallOptions, sessionId: string) {
  if (onFailure?.(failure)) return;
  if (!withoutSession && manners.wantsLogin(failure)) {
    if (!quiet || sessionId) fire(new LoginEvent(sessionId));
  } else if (!quiet) manners.explain(failure);
}

/**
 * Asks the server. Gives every reply that can be read, refusals too; undefined when none came. The user knows by then
 * what went wrong. Rejects with Superseded when the answer is no longer wanted.
 */
export async function ask<Parameters, Body>(
  question: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions = {},
): Promise<Reply<Body> | undefined> {
  const sessionId = appSession.id;
  const { reply, failure } = await send(question, parameters, options);
  if (failure) report(failure, options, sessionId);
  return reply;
}

/**
 * Asks the server, or lets it change something. Gives the "BODY" of a yes; undefined when there was none, which the user
 * knows by then. When nobody knows whether a change was made, the page finds out, and does so again before it sends the
 * same once more.
 */
export async function post<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions & FindOutOptions<NoInfer<Body>> = {},
): Promise<Sent<Body> | undefined> {
  const sessionId = appSession.id;
  let found = isUnclear(call) ? await lookForChange(call, options) : false;
  if (found === false) {
    const { reply, failure } = await send(call, parameters, options);
    if (!failure) return reply!.body;
    const isTold = call.isRepeatable && !options.findOut && !options.whenUnclear;
    if (call.changes && !isTold && mayBeDone(failure)) found = await lookForChange(call, options);
    if (found === false) report(failure, options, sessionId);
  }
  if (found) callDone(call.path);
  return found || undefined;
}

/**
 * Shows the reply stored under the key at once, then asks the server and shows its reply only when it differs. Gives
 * whether the server answered. What belongs to the user must not be kept so.
 */
export async function postStoredFirst<Parameters, Body>(
  cacheKey: string,
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  show: (body: Sent<Body>) => void,
  options?: CallOptions,
): Promise<boolean> {
  const stored = readLocal(cacheKey);
  try {
    const known = stored ? readReply<Body>(call.path, stored) : undefined;
    if (known?.ok) show(known.body);
  } catch {
    logMessage('CACHE BIZ JS ERROR', `PATH=>${call.path},CACHE=>${harmless(stored)}`);
  }
  const reply = await ask(call, parameters, options);
  if (!reply?.ok) return false;
  if (reply.text !== stored) {
    show(reply.body);
    writeLocal(cacheKey, reply.text);
  }
  return true;
}
