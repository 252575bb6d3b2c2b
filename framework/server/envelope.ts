import { isRecord } from '../runtime/isRecord';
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
