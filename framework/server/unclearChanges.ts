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

export interface FindOutOptions<Body, Deed = undefined> {
  /**
   * Looks whether the city has made a change that nobody has confirmed. Gives what its yes would have said, false when it
   * has not, undefined when that can't be told.
   */
  findOut?: (deed: Deed) => Promise<Sent<Body> | false | undefined>;
  /**
   * What is changed, where that can be something else the next time. A page may look for it half an hour later, and the
   * phone keeps it as long: it holds no secret, and names nobody.
   */
  deed?: Deed;
  /** What nobody had confirmed was done, but by now something else is wanted: tells the user, who decides. */
  whenOther?: (found: Sent<Body>) => void;
  /** Nothing is lost when it is made twice: where the city doesn't tell, it goes out again. */
  isHarmless?: boolean;
  /** Nobody can tell whether the change was made: leads to where it will stand. Without this, a short text says so. */
  whenUnclear?: () => void;
}

/** Nobody asks for the same later than this because an answer was lost. */
const LASTS = 30 * 60_000;
/** What the city has not done so long after its answer was lost, it will not do. */
const SETTLES_WITHIN = 5000;
/** As above, where the page was loaded anew before it could hear of that: so long after it was sent. */
const ANSWERS_WITHIN = 20_000;

/** All that a note has to know of a call. */
export type Change = Pick<ApiCall<unknown, unknown>, 'path'>;

interface Unclear {
  deed?: unknown;
  isHarmless?: boolean;
  /** When its answer was lost; without this it was sent, and nobody has heard more. */
  lostAt?: number;
}

/** What was sent last of each call, until its yes or no. The user may have to log in anew before they try again. */
const unclearChanges = recentNotes<Unclear>('unclear', LASTS);

/** What this page still waits for. Of that it will hear: the note is for the next page, should this one close. */
export const awaited = new Set<Change>();

/** What became of it has to be found out before the same is sent again, also by a page that is opened anew. */
export const unclearChange = (call: Change) =>
  awaited.has(call) ? undefined : unclearChanges.find(call.path);

/** From now on nobody knows what becomes of the change. */
export const noteUnclear = ({ path }: Change, note: Unclear): void => unclearChanges.note(path, note);

/** It is known what became of it. */
export const settle = ({ path }: Change): void => unclearChanges.forget(path);

/** For how long the city may still be at work on it. */
export function restOf({ time, lostAt, isHarmless }: NonNullable<ReturnType<typeof unclearChange>>): number {
  const whole = lostAt || isHarmless ? SETTLES_WITHIN : ANSWERS_WITHIN;
  // Phones put their clocks back.
  return Math.min(whole, (lostAt ?? time) + whole - Date.now());
}

/** Says that nobody knows whether something was done. */
export const toastUnclear = (): Promise<void> => toast('网络不稳定，暂时无法确认是否成功');

/** Looks for what was sent last and nobody has confirmed. Gives false when there is no such thing. */
export async function findUnclear<Found, Deed>(
  call: Change,
  findOut: (deed: Deed) => Promise<Found | false | undefined>,
) {
  const unclear = unclearChange(call);
  const found = unclear ? await findOut(unclear.deed as Deed) : false;
  if (found) settle(call);
  return found;
}
