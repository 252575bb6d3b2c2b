import type { ApiCall } from '../../contract/ApiCall';
import { isDevMode } from '../runtime/development';
import { fire } from '../runtime/eventBus';
import { PageAjaxLoadCompleteEvent } from '../runtime/events';
import { numberGlobal } from '../runtime/globals';
import { appSession } from '../runtime/store/session';
import { type Envelope, readEnvelope } from './envelope';
import { checkWanted, HTTPException } from './failures';
import { learnPatience, patienceFrom } from './patience';
import type { Sent } from './sent';
import { buildApiUrl, manners } from './serverManners';
import { signedPost } from './signedPost';

/** A slow yes is better than none: who gives up early orders twice. */
export const CHANGE_PATIENCE = 20_000;

export interface ExchangeOptions {
  /** Takes the place of the calls to the same path that are still under way, whatever their parameters. */
  cancelPrevious?: boolean;
  /** Whoever no longer wants the answer aborts it. */
  signal?: AbortSignal;
  /** How long a question waits at first. What changes something is waited for in any case. */
  timeoutMs?: number;
  /** A question with a patience of its own waits at least so long, also where the deployment sets a shorter time. */
  atLeastMs?: number;
  /** For who logs in, or is about to: the call goes out without the session that may still be there. */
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

function release(request: PendingRequest): void {
  if (pendingRequests.delete(request) && pendingRequests.size === 0) fire(new PageAjaxLoadCompleteEvent());
}

function cancelPendingRequests(address: string): void {
  for (const request of pendingRequests) if (request.address === address) request.canceller.abort();
}

export function readReply<Body>(address: string, text: string): Reply<Body> {
  const envelope = readEnvelope(text);
  if (!envelope) throw new HTTPException(200, address);
  return { ...envelope, ok: manners.isSuccess(envelope), text } as Reply<Body>;
}

/** Sends a call once. Gives what came back: a reply, or why there is none. Rejects with Superseded. */
export async function exchange<Parameters, Body>(
  { path, changes }: ApiCall<Parameters, Body>,
  parameters: Parameters,
  options: ExchangeOptions,
): Promise<Reply<Body> | HTTPException> {
  const { signal, withoutSession } = options;
  const address = buildApiUrl(path);
  const canceller = new AbortController();
  const pending: PendingRequest = { address, canceller };
  const usualMs = isDevMode
    ? 10_000
    : numberGlobal('API_DELAY_TIME') || (options.timeoutMs ?? manners.timeoutMs);
  const ownMs = changes ? CHANGE_PATIENCE : options.atLeastMs;
  const askedAt = performance.now();
  if (signal) checkWanted(signal);
  signal?.addEventListener('abort', () => canceller.abort());
  if (options.cancelPrevious) cancelPendingRequests(address);
  pendingRequests.add(pending);
  try {
    const text = await signedPost({
      address,
      parameters: parameters as object,
      sessionId: withoutSession ? '' : appSession.id,
      timeoutMs: Math.max(patienceFrom(usualMs), ownMs ?? 0),
      canceller,
    });
    learnPatience(performance.now() - askedAt);
    return readReply<Body>(address, text);
  } catch (failure) {
    if (!(failure instanceof HTTPException)) throw failure;
    if (failure.status === -1) learnPatience(Number.POSITIVE_INFINITY);
    return failure;
  } finally {
    // The page works on its answer before the call counts as done.
    setTimeout(() => release(pending));
  }
}
