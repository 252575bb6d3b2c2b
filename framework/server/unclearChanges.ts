import type { ApiCall } from '../../contract/ApiCall';
import { isRecord } from '../runtime/isRecord';
import { recentNotes } from '../runtime/store/recentNotes';
import { userBean } from '../runtime/store/session';
import { toast } from '../runtime/toast';
import type { Sent } from './sent';

/** What was made; false when nothing was, undefined when that can't be told. */
export type Finding<Found> = Found | false | undefined;

export type FindOut<Deed, Found> = (
  deed: Deed,
  sentAt: number,
  isHarmless: boolean,
) => Promise<Finding<Found>>;

export interface FindOutOptions<Body, Deed extends object = object> {
  /**
   * Looks whether the city has made a change that nobody has confirmed, and gives what its yes would have said. What the
   * city had before the change was sent is not it.
   */
  findOut?: FindOut<Deed, Sent<Body>>;
  /** What findOut looks for, where that may be something else the next time. The phone keeps it, so it names nobody. */
  deed?: Deed;
  /** Nothing is lost if the city has it twice: one that doesn't tell holds nobody up. */
  isHarmless?: boolean;
  /** Something else had been made, in place of what is wanted now or in its way: leads to it. */
  whenOther?: (found: Sent<Body>) => void;
  /** Nobody can tell whether the change was made: leads to where it will stand. Without this, a short text says so. */
  whenUnclear?: () => void;
}

/** Nobody asks for the same later than this because an answer was lost. */
const LASTS = 30 * 60_000;
/** What the city has not done so long after its answer was lost, it will not do. */
export const SETTLES_WITHIN = 5000;
/** As above, after it was sent: a page that is loaded anew hears of no answer. */
export const ANSWERS_WITHIN = 20_000;

/** All that a note has to know of a call. */
export type Change = Pick<ApiCall<unknown, unknown>, 'path'>;

export interface Unclear {
  deed: object;
  isHarmless: boolean;
  sentAt: number;
  /** For how many milliseconds after this note the city may be at work on it. */
  settlesIn: number;
}

/** What each user has sent last of each call, until its yes or no. They may have to log in anew before they try again. */
const unclearChanges = recentNotes<Unclear>('unclear', LASTS);

const idOf = ({ path }: Change): string => `${path} ${userBean.USER_ID}`;

/** What this page still waits for. Of that it will hear: the note is for the next page, should this one close. */
export const awaited = new Set<Change>();

/** What became of it has to be found out before the same is sent again, also by a page that is opened anew. */
export function unclearChange(call: Change) {
  const unclear = awaited.has(call) ? undefined : unclearChanges.find(idOf(call));
  return isRecord(unclear?.deed) ? unclear : undefined;
}

/** From now on nobody knows what becomes of the change. */
export const noteUnclear = (
  call: Change,
  sent: Omit<Unclear, 'settlesIn'>,
  settlesIn = sent.isHarmless ? SETTLES_WITHIN : ANSWERS_WITHIN,
): void => unclearChanges.note(idOf(call), { ...sent, settlesIn });

/** It is known what became of it. */
export const settle = (call: Change): void => unclearChanges.forget(idOf(call));

/** Says that nobody knows whether something was done. */
export const toastUnclear = (): Promise<void> => toast('网络不稳定，暂时无法确认是否成功');

/** Looks for what was sent last and nobody has confirmed. After too much time that can't be told. Settle it once the user knows. */
export async function findUnclear<Found, Deed>(
  call: Change,
  findOut: FindOut<Deed, Found>,
): Promise<Finding<Found>> {
  const unclear = unclearChange(call);
  return unclear && findOut(unclear.deed as Deed, unclear.sentAt, unclear.isHarmless);
}
