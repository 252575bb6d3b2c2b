import { textGlobal } from '../runtime/globals';
import { consoleWrite, isRequestLogged } from '../runtime/log';
import { HTTPException } from './failures';
import { requestBody } from './requestBody';

export interface SignedRequest {
  address: string;
  parameters: object;
  /** Empty when nobody is logged in. */
  sessionId: string;
  timeoutMs: number;
  /** Whoever no longer wants the answer aborts it. */
  canceller: AbortController;
}

const logRequest = (state: string, address: string, body: string) => {
  if (isRequestLogged()) consoleWrite(`POST请求日志=>${state}#####请求路径=>${address}#####报文=>${body}`);
};

/** Posts signed JSON and gives the reply's text. Throws HTTPException; a cancelled call never ends. */
export async function signedPost(request: SignedRequest): Promise<string> {
  const { address, sessionId, canceller } = request;
  const body = requestBody(request.parameters);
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
        ...(sessionId && { 'X-SESSIONID': sessionId, Cookie: `JSESSIONID=${sessionId}` }),
      },
      body: window.sign ? window.sign(body, textGlobal('token'), sessionId) : body,
      signal: canceller.signal,
    });
    const reply = await response.text();
    logRequest('响应成功', address, reply);
    if (response.status === 200) return reply;
    throw new HTTPException(response.status, address);
  } catch (error) {
    if (error instanceof HTTPException) throw error;
    if (canceller.signal.aborted && !late) return new Promise(() => {});
    throw new HTTPException(late ? -1 : 0, address);
  } finally {
    clearTimeout(timer);
  }
}
