import { ReplyCode, SERVER_FAULTS } from '../../contract/replyCodes';

/** The call got no answer that can be read. */
export class HTTPException extends Error {
  constructor(
    /** HTTP status; 0 when no connection was made, -1 when the time was up. */
    readonly status: number,
    readonly path: string,
  ) {
    super();
  }
}

/** The server understood the call and refused it. */
export class KQException extends Error {
  constructor(
    readonly path: string,
    readonly code: string,
    /** What the server wants the user to read. */
    message: string,
  ) {
    super(message);
  }
}

export type CallFailure = HTTPException | KQException;

/** Whether the call was refused for want of a login. */
export const isLoginRefusal = (failure: CallFailure): boolean =>
  failure instanceof KQException ? failure.code === ReplyCode.sessionInvalid : failure.status === 403;

/**
 * Whether the server has not looked at the call: its signature, its time or its nonce won't do. Browsers send a request
 * again when its connection dies, and the second one fails so; from a phone whose clock is wrong, all do.
 */
export const failsCheck = (failure: CallFailure): boolean =>
  failure instanceof KQException && failure.code === ReplyCode.badSignature;

/** Whether the server knows the call and says no to it. One that has a fault, or wants a login first, has not said. */
export const isRefusal = (failure: CallFailure): boolean =>
  failure instanceof KQException &&
  !failsCheck(failure) &&
  !isLoginRefusal(failure) &&
  !SERVER_FAULTS.includes(failure.code);

/** Whether no answer got through: there was no connection, the time was up, or a dead connection may be why. */
export const isOffline = (failure: CallFailure): boolean =>
  failure instanceof HTTPException ? failure.status <= 0 : failsCheck(failure);

/** Who is not let in has changed nothing. */
const NOT_LET_IN = [401, 403];

/** Answers that leave open what the server did: those of a fault inside it, a copy's, and a yes that is none. */
const UNCLEAR = [...SERVER_FAULTS, ReplyCode.badSignature, ReplyCode.success];

/** Whether the server may have done what was asked although no yes came. */
export const mayBeDone = (failure: CallFailure): boolean =>
  failure instanceof HTTPException ? !NOT_LET_IN.includes(failure.status) : UNCLEAR.includes(failure.code);

/**
 * A newer question has taken the place of this one, or nobody looks any more. That is no failure: let it pass, and all
 * that waited for the answer ends with it.
 */
export class Superseded extends Error {}

/** Ends the work here when the answer to its question is no longer wanted. */
export function checkWanted(question: AbortSignal): void {
  if (question.aborted) throw new Superseded();
}

/** What ends by being superseded ends in silence. */
export const silenceSuperseded = (): void =>
  addEventListener('unhandledrejection', (event) => {
    if (event.reason instanceof Superseded) event.preventDefault();
  });
