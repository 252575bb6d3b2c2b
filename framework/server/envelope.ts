import { isRecord } from '../runtime/isRecord';
import { HTTPException, KQException } from './failures';
import { text } from './sent';

/** The form of every reply. */
export interface Envelope {
  code: string;
  message: string;
  /** Empty when the reply has none. */
  body: Record<string, unknown>;
  /** All members, for the few replies that say something beside "BODY". */
  members: Record<string, unknown>;
}

/** Reads a reply; undefined when it is no envelope. */
export function readEnvelope(reply: string): Envelope | undefined {
  try {
    const members: unknown = JSON.parse(reply);
    if (!isRecord(members) || typeof members.RSPCD !== 'string') return undefined;
    const body = isRecord(members.BODY) ? members.BODY : {};
    return { code: members.RSPCD, message: text(members.RSPMSG), body, members };
  } catch {
    return undefined;
  }
}

/** The "BODY" of a successful reply. Throws KQException for a refusal, HTTPException for what cannot be read. */
export function checkResponse(address: string, reply: string): Record<string, unknown> {
  const envelope = readEnvelope(reply);
  if (!envelope) throw new HTTPException(200, address);
  const { code, message, body } = envelope;
  if (code !== '000000' || message !== 'succeed') throw new KQException(address, code, message);
  return body;
}
