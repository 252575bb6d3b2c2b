import { textGlobal } from '../runtime/globals';
import { HTTPException, Superseded } from './failures';
import { logRequest } from './logRequest';
import { requestBody } from './requestBody';
import { manners } from './serverManners';

interface SignedRequest {
  address: string;
  parameters: object;
  /** Empty when nobody is logged in. */
  sessionId: string;
  timeoutMs: number;
  /** Whoever no longer wants the answer aborts it. */
  canceller: AbortController;
}

/** Posts signed JSON and gives the reply's text. Throws HTTPException, or Superseded when it was cancelled. */
export async function signedPost(request: SignedRequest): Promise<string> {
  const { address, sessionId, canceller } = request;
  const body = requestBody(request.parameters);
  const signed = window.sign ? window.sign(body, textGlobal('token'), sessionId) : body;
  let late = false;
  const timer = setTimeout(() => {
    late = true;
    canceller.abort();
  }, request.timeoutMs);
  logRequest('准备发送', address, body);
  try {
    const response = await fetch(address, {
      method: 'POST',
      headers: {
        'content-type': 'application/json;charset=utf-8',
        ...((sessionId || manners.namesNoSession) && {
          'X-SESSIONID': sessionId,
          // The server's interface names it, too. Browsers leave it out.
          Cookie: `JSESSIONID=${sessionId}`,
        }),
      },
      body: signed,
      signal: canceller.signal,
    });
    const reply = await response.text();
    logRequest('响应成功', address, reply);
    if (response.status === 200) return reply;
    throw new HTTPException(response.status, address);
  } catch (error) {
    if (error instanceof HTTPException) throw error;
    if (canceller.signal.aborted && !late) throw new Superseded();
    throw new HTTPException(late ? -1 : 0, address);
  } finally {
    clearTimeout(timer);
  }
}
