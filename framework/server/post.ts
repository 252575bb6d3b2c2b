import type { ApiCall } from '../../contract/ApiCall';
import { isDevMode } from '../runtime/development';
import { fire } from '../runtime/eventBus';
import { numberGlobal, textGlobal } from '../runtime/globals';
import { readLocal, writeLocal } from '../runtime/localStore';
import { harmless, logMessage } from '../runtime/log';
import { appSession } from '../runtime/session';
import { type Envelope, readEnvelope } from './envelope';
import { PageAjaxLoadCompleteEvent } from './events';
import { type CallFailure, checkWanted, HTTPException, KQException, Superseded } from './failures';
import { normalizeApiPath } from './normalizeApiPath';
import { reportFailure } from './reportFailure';
import type { Sent } from './sent';
import { signedPost } from './signedPost';

/** How the pages of an app talk to the server. */
export interface ServerManners {
  /** Goes into every address, behind the token. */
  addressSuffix: string;
  timeoutMs: number;
  /** Whether the server said yes. */
  isSuccess(envelope: Envelope): boolean;
  /** Tells the user what went wrong. The session is the one that made the call, if it was meant to need one. */
  explain(failure: CallFailure, sessionId?: string): void;
}

let manners: ServerManners = {
  addressSuffix: '',
  timeoutMs: 3000,
  isSuccess: ({ code, message }) => code === '000000' && message === 'succeed',
  explain: reportFailure,
};

/** For the starter of an app's pages, before their first call. */
export const setServerManners = (own: Partial<ServerManners>): void => {
  manners = { ...manners, ...own };
};

export interface CallOptions {
  /** Takes the place of the calls to the same path that are still under way, whatever their parameters. */
  cancelPrevious?: boolean;
  /** Whoever no longer wants the answer aborts it. */
  signal?: AbortSignal;
  timeoutMs?: number;
  /** What must not be given up early waits at least so long, also where the deployment sets a shorter time. */
  atLeastMs?: number;
  /** Nobody has asked for this: a failure needs no word. */
  quiet?: boolean;
  /** Deals with a failure in the page's own way; false leaves it to the usual report. */
  onFailure?: (failure: CallFailure) => boolean;
  /** Somebody new logs in: the call goes out without the session that may still be there. */
  withoutSession?: boolean;
}

/** What the server said, be it yes or no. */
export interface Reply<Body> extends Envelope {
  ok: boolean;
  /** Empty when the server refused, so that a page can draw "nothing" from it. */
  body: Sent<Body> & Envelope['body'];
  /** The reply as it came, for pages that keep it. */
  text: string;
}

interface PendingRequest {
  address: string;
  canceller: AbortController;
}

const pendingRequests = new Set<PendingRequest>();

let afterCall: ((path: string) => void) | undefined;

/** Runs after every successful call, once the page has its answer. */
export const setAfterCall = (run: typeof afterCall): void => {
  afterCall = run;
};

export const buildApiUrl = (path: string): string =>
  `${textGlobal('api')}${normalizeApiPath(path)}?token=${textGlobal('token')}${manners.addressSuffix}`;

function release(request: PendingRequest): void {
  if (pendingRequests.delete(request) && pendingRequests.size === 0) fire(new PageAjaxLoadCompleteEvent());
}

function cancelPendingRequests(address: string): void {
  for (const request of pendingRequests) if (request.address === address) request.canceller.abort();
}

function readReply<Body>(address: string, text: string): Reply<Body> {
  const envelope = readEnvelope(text);
  if (!envelope) throw new HTTPException(200, address);
  return { ...envelope, ok: manners.isSuccess(envelope), text } as Reply<Body>;
}

/**
 * Asks the server. Gives every reply that can be read, refusals too; undefined when none came. The user knows by then
 * what went wrong. Rejects with Superseded when the answer is no longer wanted.
 */
export async function ask<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions = {},
): Promise<Reply<Body> | undefined> {
  const address = buildApiUrl(call.path);
  const canceller = new AbortController();
  const pending: PendingRequest = { address, canceller };
  const sessionId = options.withoutSession ? undefined : appSession.id;
  const usualMs = numberGlobal('API_DELAY_TIME') || (options.timeoutMs ?? manners.timeoutMs);
  const report = (failure: CallFailure) => {
    if (!options.quiet && !options.onFailure?.(failure)) manners.explain(failure, sessionId);
  };
  if (options.signal) checkWanted(options.signal);
  options.signal?.addEventListener('abort', () => canceller.abort());
  if (options.cancelPrevious) cancelPendingRequests(address);
  pendingRequests.add(pending);
  try {
    const text = await signedPost({
      address,
      parameters: parameters as object,
      sessionId: sessionId ?? '',
      timeoutMs: Math.max(isDevMode ? 10_000 : usualMs, options.atLeastMs ?? 0),
      canceller,
    });
    const reply = readReply<Body>(address, text);
    if (reply.ok) setTimeout(() => afterCall?.(call.path));
    else report(new KQException(address, reply.code, reply.message));
    return reply;
  } catch (failure) {
    if (failure instanceof Superseded) throw failure;
    report(failure as CallFailure);
    return undefined;
  } finally {
    // The page works on its answer before the call counts as done.
    setTimeout(() => release(pending));
  }
}

/** Asks the server. Gives the "BODY" of a yes; undefined when the call failed, which the user knows by then. */
export async function post<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options?: CallOptions,
): Promise<Sent<Body> | undefined> {
  const reply = await ask(call, parameters, options);
  return reply?.ok ? reply.body : undefined;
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
