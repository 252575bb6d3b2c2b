import { type CallFailure, HTTPException, KQException } from './failures';

/** Who is not let in has changed nothing. */
const NOT_LET_IN = [401, 403];

/** The request failed the check. Browsers send one again when its connection dies: the second one is a copy. */
const COPY = '400001';

/** Refusals that leave open what the server did: a copy, or a fault inside it. */
const UNCLEAR = [COPY, '400003', '400011'];

/** Whether the server may have done what was asked although no yes came. What moves money is not sent again then. */
export const mayBeDone = (failure: CallFailure): boolean =>
  failure instanceof HTTPException ? !NOT_LET_IN.includes(failure.status) : UNCLEAR.includes(failure.code);

/** What happened as the user knows it: of the copy they know nothing, of the dead connection they may. */
export const withoutCopy = (failure: CallFailure): CallFailure =>
  failure instanceof KQException && failure.code === COPY ? new HTTPException(0, failure.path) : failure;
