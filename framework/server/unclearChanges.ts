import type { ApiCall } from '../../contract/ApiCall';
import { ReplyCode, SERVER_FAULTS } from '../../contract/replyCodes';
import { toast } from '../runtime/toast';
import { type CallFailure, HTTPException, KQException } from './failures';
import type { Sent } from './sent';

/** Who is not let in has changed nothing. */
const NOT_LET_IN = [401, 403];

/** Answers that leave open what the server did: those of a fault inside it, and a yes that is none. */
const UNCLEAR = [...SERVER_FAULTS, ReplyCode.success];

/** Browsers send a request again when its connection dies: the second one fails the check. */
export const isCopy = (failure: CallFailure): boolean =>
  failure instanceof KQException && failure.code === ReplyCode.badSignature;

/** Whether the server may have done what was asked although no yes came. */
export const mayBeDone = (failure: CallFailure): boolean =>
  failure instanceof HTTPException ? !NOT_LET_IN.includes(failure.status) : UNCLEAR.includes(failure.code);

export interface FindOutOptions<Body> {
  /**
   * Looks whether the city has made a change that nobody has confirmed. Gives what its yes would have said, false when it
   * has not, undefined when that can't be told.
   */
  findOut?: () => Promise<Sent<Body> | false | undefined>;
  /** Nobody can tell whether the change was made: leads to where it will stand. Without this, a short text says so. */
  whenUnclear?: () => void;
}

/** The calls of which nobody knows what became of them. */
const unclearChanges = new Set<string>();

/** Before the same is sent again, the page has to find out. */
export const isUnclear = ({ path }: Pick<ApiCall<unknown, unknown>, 'path'>): boolean =>
  unclearChanges.has(path);

/** A connection that has just died is back soon. */
const NEXT_LOOK = 2000;

/** Says that nobody knows whether something was done. */
export const toastUnclear = (): Promise<void> => toast('网络不稳定，暂时无法确认是否成功');

/** Finds out what became of a change, as findOut does. When that can't be told, the user knows by then. */
export async function lookForChange<Body>(
  { path }: ApiCall<unknown, unknown>,
  { findOut, whenUnclear = toastUnclear, quiet }: FindOutOptions<Body> & { quiet?: boolean },
): Promise<Sent<Body> | false | undefined> {
  let found = await findOut?.();
  if (findOut && found === undefined) {
    await new Promise((resolve) => setTimeout(resolve, NEXT_LOOK));
    found = await findOut();
  }
  if (found !== undefined) {
    unclearChanges.delete(path);
    return found;
  }
  if (findOut) unclearChanges.add(path);
  if (!quiet) whenUnclear();
  return undefined;
}
