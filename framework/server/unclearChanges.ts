import type { ApiCall } from '../../contract/ApiCall';
import { ReplyCode, SERVER_FAULTS } from '../../contract/replyCodes';
import { recentNotes } from '../runtime/store/recentNotes';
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

/** Nobody asks for the same later than this because an answer was lost. */
const LASTS = 30 * 60_000;
/** What the city has not done so long after its answer was lost, it will not do. */
const SETTLES_WITHIN = 5000;
/** A connection that has just died is back soon. */
const NEXT_LOOK = 2000;

/** How a page looks, and whether anybody waits for it. */
export type LookOptions<Body> = FindOutOptions<Body> & { quiet?: boolean };

type Change = Pick<ApiCall<unknown, unknown>, 'path'>;

/** Missed answers, by the path of the call. The user may have to log in anew before they try again. */
const unclearChanges = recentNotes('unclearChanges', LASTS);

/** What this page still waits for. Of that it will hear: the note is for the next page, should this one close. */
export const awaited = new Set<Change>();

/** Before the same is sent again, also by a page that is opened anew, the page has to find out. */
export const isUnclear = (call: Change): boolean =>
  !awaited.has(call) && Boolean(unclearChanges.find(call.path));

/** From now on nobody knows what becomes of the change. */
export const noteUnclear = ({ path }: Change): void => unclearChanges.note(path, {});

/** The city has said yes or no. */
export const settle = ({ path }: Change): void => unclearChanges.forget(path);

/** Says that nobody knows whether something was done. */
export const toastUnclear = (): Promise<void> => toast('网络不稳定，暂时无法确认是否成功');

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Finds out what became of a change, as findOut does. When that can't be told, the user knows by then. */
export async function lookForChange<Body>(
  call: Change,
  { findOut, whenUnclear = toastUnclear, quiet }: LookOptions<Body>,
): Promise<Sent<Body> | false | undefined> {
  let found = await findOut?.();
  if (findOut && found === undefined) {
    await pause(NEXT_LOOK);
    found = await findOut();
  }
  if (found) settle(call);
  if (found === undefined && !quiet) whenUnclear();
  return found;
}

/** As above, before the same is sent again: a change that the city was still at work on counts too. */
export async function lookAgain<Body>(
  call: Change,
  options: LookOptions<Body>,
): Promise<Sent<Body> | false | undefined> {
  const found = await lookForChange(call, options);
  // A page that has closed meanwhile did not hear when its answer was lost.
  const lostAt = Math.max(unclearChanges.find(call.path)?.time ?? 0, performance.timeOrigin);
  const rest = lostAt + SETTLES_WITHIN - Date.now();
  if (found !== false || rest <= 0) return found;
  await pause(rest);
  return lookForChange(call, options);
}
