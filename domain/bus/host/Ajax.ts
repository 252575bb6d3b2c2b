import type { ApiCall } from '../../../contract/ApiCall';
import { fire } from '../../../framework/runtime/eventBus';
import { ToastEvent } from '../../../framework/runtime/events';
import { textGlobal } from '../../../framework/runtime/globals';
import { appSession } from '../../../framework/runtime/session';
import { type Envelope, readEnvelope } from '../../../framework/server/envelope';
import { LoginEvent } from '../../../framework/server/events';
import { HTTPException } from '../../../framework/server/failures';
import { buildApiUrl } from '../../../framework/server/post';
import type { Sent } from '../../../framework/server/sent';
import { signedPost } from '../../../framework/server/signedPost';
import { errorTexts } from './errorTexts';

/** What the server said, be it yes or no. */
export interface Reply<Body> extends Envelope {
  ok: boolean;
  /** Empty when the server refused, so that a page can draw "nothing" from it. */
  body: Sent<Body> & Envelope['body'];
  /** The reply as it came, for pages that keep it. */
  text: string;
}

export interface AjaxOptions {
  timeoutMs?: number;
  /** Names what is asked. An answer that is still to come to an earlier call of the same name is dropped. */
  question?: string;
  /** The user did not ask for this and hears nothing when it fails. */
  quiet?: boolean;
}

const questions = new Map<string, AbortController>();

function cancellerFor(question: string | undefined): AbortController {
  const canceller = new AbortController();
  if (question) {
    questions.get(question)?.abort();
    questions.set(question, canceller);
  }
  return canceller;
}

const toast = (text: string) => fire(new ToastEvent(text));
const beingRepaired = (code: string | number) => `程序员哥哥正在紧急修复中...(${code})`;

async function explainRefusal(code: string): Promise<void> {
  const texts = await errorTexts();
  const known = texts.filter(({ key }) => key === code);
  for (const { text } of known) toast(text);
  if (texts.length && !known.length) toast(beingRepaired(code));
}

function explainFailure({ status }: HTTPException): void {
  if (status === 403) fire(new LoginEvent());
  else toast(status > 0 ? beingRepaired(status) : '网络好像开小差咯');
}

/**
 * Asks the server. Gives every reply that can be read, refusals too; undefined when none came. The user is told
 * what went wrong.
 */
export async function Ajax<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  { timeoutMs = 10000, question, quiet }: AjaxOptions = {},
): Promise<Reply<Body> | undefined> {
  const address = `${buildApiUrl(call.path)}&citycode=${textGlobal('citycode')}`;
  try {
    const text = await signedPost({
      address,
      parameters: parameters as object,
      sessionId: appSession.id,
      timeoutMs,
      canceller: cancellerFor(question),
    });
    const envelope = readEnvelope(text);
    if (!envelope) throw new HTTPException(200, address);
    const ok = envelope.code === '000000';
    if (!ok && !quiet) explainRefusal(envelope.code);
    return { ...envelope, ok, text } as Reply<Body>;
  } catch (error) {
    if (!quiet) explainFailure(error as HTTPException);
    return undefined;
  }
}
