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
