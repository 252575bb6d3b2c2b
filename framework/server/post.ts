import type { ApiCall } from '../../contract/ApiCall';
import { isDevMode } from '../runtime/development';
import { fire } from '../runtime/eventBus';
import { numberGlobal, textGlobal } from '../runtime/globals';
import { readLocal, writeLocal } from '../runtime/localStore';
import { logMessage } from '../runtime/log';
import { appSession } from '../runtime/session';
import { checkResponse } from './envelope';
import { PageAjaxLoadCompleteEvent } from './events';
import type { CallFailure } from './failures';
import { normalizeApiPath } from './normalizeApiPath';
import { reportFailure } from './reportFailure';
import type { Sent } from './sent';
import { signedPost } from './signedPost';

export interface CallOptions {
  /** Drops the calls to the same path that are still under way, whatever their parameters. They never end. */
  cancelPrevious?: boolean;
  timeoutMs?: number;
  /** Deals with a failure in the page's own way; false leaves it to the usual report. */
  onFailure?: (failure: CallFailure) => boolean;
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
  `${textGlobal('api')}${normalizeApiPath(path)}?token=${textGlobal('token')}`;

function release(request: PendingRequest): void {
  if (pendingRequests.delete(request) && pendingRequests.size === 0) fire(new PageAjaxLoadCompleteEvent());
}

function cancelPendingRequests(address: string, except: PendingRequest): void {
  for (const request of pendingRequests) {
    if (request === except || request.address !== address) continue;
    request.canceller.abort();
    release(request);
  }
}

/** Sends a call and gives the reply's text with its "BODY"; undefined when it failed, which is reported. */
async function sendRequest<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  { cancelPrevious, timeoutMs = 3000, onFailure }: CallOptions,
): Promise<{ reply: string; body: Sent<Body> } | undefined> {
  const address = buildApiUrl(call.path);
  const pending: PendingRequest = { address, canceller: new AbortController() };
  const sessionId = appSession.id;
  pendingRequests.add(pending);
  if (cancelPrevious) cancelPendingRequests(address, pending);
  try {
    const reply = await signedPost({
      address,
      parameters: parameters as object,
      sessionId,
      timeoutMs: isDevMode ? 10_000 : numberGlobal('API_DELAY_TIME') || timeoutMs,
      canceller: pending.canceller,
    });
    const body = checkResponse(address, reply) as Sent<Body>;
    setTimeout(() => afterCall?.(call.path));
    return { reply, body };
  } catch (error) {
    const failure = error as CallFailure;
    if (!onFailure?.(failure)) reportFailure(failure, sessionId);
    return undefined;
  } finally {
    // The page works on its answer before the call counts as done.
    setTimeout(() => release(pending));
  }
}

/** Asks the server. Gives the "BODY" of the reply, or undefined when the call failed; the user knows by then. */
export async function post<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: CallOptions = {},
): Promise<Sent<Body> | undefined> {
  return (await sendRequest(call, parameters, options))?.body;
}

/**
 * Shows the reply stored under the key at once, then asks the server and shows its reply only when it differs.
 * Gives whether the server answered. The key of a reply that belongs to the user stands in PERSONAL_KEYS too.
 */
export async function postStoredFirst<Parameters, Body>(
  cacheKey: string,
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  show: (body: Sent<Body>) => void,
  options: CallOptions = {},
): Promise<boolean> {
  const stored = readLocal(cacheKey);
  if (stored) {
    try {
      show(checkResponse(call.path, stored) as Sent<Body>);
    } catch {
      logMessage('CACHE BIZ JS ERROR', `PATH=>${call.path},CACHE=>${stored}`);
    }
  }
  const answer = await sendRequest(call, parameters, options);
  if (!answer) return false;
  if (answer.reply !== stored) {
    show(answer.body);
    writeLocal(cacheKey, answer.reply);
  }
  return true;
}
