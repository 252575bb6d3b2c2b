import { type CallFailure, HTTPException } from './failures';

/** Who is not let in has changed nothing. */
const NOT_LET_IN = [401, 403];

/**
 * Refusals that leave open what the server did: a fault inside it, or a request that failed the check. Browsers send a
 * request again when its connection dies, and the server takes the second one for a copy.
 */
const UNCLEAR = ['400001', '400003', '400011'];

/** Whether the server may have done what was asked although no yes came. What moves money is not sent again then. */
export const mayBeDone = (failure: CallFailure): boolean =>
  failure instanceof HTTPException ? !NOT_LET_IN.includes(failure.status) : UNCLEAR.includes(failure.code);
