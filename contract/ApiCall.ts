/**
 * One call of the API server: where it is posted, what it takes and what the "BODY" of its reply holds.
 * The types are what a healthy server sends; pages still read replies through a reader, because servers
 * also send numbers as texts, null, and nothing at all.
 */
export interface ApiCall<Parameters, Body> {
  readonly path: string;
  /** Set for a call that changes what the city keeps. Without it, it only asks. */
  readonly changes?: true;
  /** Set for a change that can be made again without harm: after a lost answer nothing has to be found out. */
  readonly isRepeatable?: true;
  /** Set for a repeatable change that never goes out again by itself, such as a text message. */
  readonly isOncePerTap?: true;
  /** Never set: they only carry the types. */
  readonly parameters?: Parameters;
  readonly body?: Body;
}

export type NoParameters = Record<string, never>;
export type NoBody = Record<string, never>;

/** A question: it can be asked again at any time. */
export function apiCall<Parameters = NoParameters, Body = NoBody>(path: string): ApiCall<Parameters, Body> {
  return { path };
}

/** A call that changes what the city keeps, such as an order: it is waited for, and not sent twice by itself. */
export function changeCall<Parameters = NoParameters, Body = NoBody>(
  path: string,
): ApiCall<Parameters, Body> {
  return { path, changes: true };
}

/** A change that is the same when it is made twice, such as a name: when its connection dies, it is sent again. */
export function repeatableCall<Parameters = NoParameters, Body = NoBody>(
  path: string,
): ApiCall<Parameters, Body> {
  return { path, changes: true, isRepeatable: true };
}

/** A change that users simply ask for again when it fails, such as a code by SMS: each tap sends it once. */
export function perTapCall<Parameters = NoParameters, Body = NoBody>(
  path: string,
): ApiCall<Parameters, Body> {
  return { path, changes: true, isRepeatable: true, isOncePerTap: true };
}

/** Asks for a page of a list, counted from 1. */
export interface PageIndex {
  PAGE_INDEX: number;
}

/** As above, where pages say how many entries they take. */
export interface PageParameters extends PageIndex {
  PAGE_CAPACITY: number;
}

export interface ListBody<Entry> {
  /** How many entries the whole list has. */
  COUNT: number;
  LIST: Entry[];
}
