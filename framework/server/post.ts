import type { ApiCall } from '../../contract/ApiCall';
import { fire } from '../runtime/eventBus';
import { LoginEvent } from '../runtime/events';
import { harmless, logMessage } from '../runtime/log';
import { readLocal, writeLocal } from '../runtime/store/localStore';
import { appSession } from '../runtime/store/session';
import { visit } from '../runtime/visit';
import { type ExchangeOptions, type Reply, readReply } from './exchange';
import type { CallFailure } from './failures';
import { send } from './send';
import { sendOnce } from './sendOnce';
import type { Sent } from './sent';
import { manners } from './serverManners';
import type { FindOutOptions } from './unclearChanges';

export interface CallOptions extends ExchangeOptions {
  /** Nobody has asked for this: a failure needs no word. What wants a login still leads there. See also unheard. */
  quiet?: boolean;
  /** Deals with a failure in the page's own way; false leaves it to the usual report. */
  onFailure?: (failure: CallFailure) => boolean;
}

/** For what nobody has asked for and nobody needs a login for: a failure leads nowhere. */
export const unheard: CallOptions = { quiet: true, onFailure: () => true };

/**
 * Leads to the login when that is wanting, else tells the user what went wrong, if nobody else does. A covered page only
 * says what became of a change: else the user would take it for a failure of the page above.
 */
function report(
  failure: CallFailure,
  { changes }: ApiCall<unknown, unknown>,
  { quiet, onFailure, withoutSession }: CallOptions,
  sessionId: string,
) {
  if (onFailure?.(failure)) return;
  if (!withoutSession && manners.wantsLogin(failure)) fire(new LoginEvent(sessionId));
  else if (!quiet && (changes || visit.isSeen)) manners.explain(failure);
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
  if (failure) report(failure, question, options, sessionId);
  return reply;
}

/**
 * Asks the server, or lets it change something. Gives the "BODY" of a yes; undefined when there was none, which the user
 * knows by then. When nobody knows whether a change was made, the page finds out, and does so again before it sends the
 * same once more.
 */
export async function post<Parameters, Body, Deed extends object = object>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions & FindOutOptions<NoInfer<Body>, Deed> = {},
): Promise<Sent<Body> | undefined> {
  const sessionId = appSession.id;
  const mayJustFail = !call.changes || (call.isRepeatable && !options.findOut && !options.whenUnclear);
  const { reply, failure } = mayJustFail
    ? await send(call, parameters, options)
    : await sendOnce(call, parameters, options);
  if (failure) report(failure, call, options, sessionId);
  return failure ? undefined : reply?.body;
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
