import type { ApiCall } from '../../contract/ApiCall';
import { ReplyCode } from '../../contract/replyCodes';
import type { CityUser, Residents } from './Residents';
import type { Shop } from './shop/Shop';

export type { CityUser };

/** What the parts of the city share. */
export interface City {
  /** Where the city's pictures and pages are, without a "/" at the end. */
  readonly url: string;
  readonly residents: Residents;
  readonly shop: Shop;
  /** The city's clock; a tester may have moved it. */
  now(): Date;
  /** Does something so many days later, as soon as the city's clock shows that day. */
  later(days: number, act: () => void): void;
  /** Does something at a moment. */
  at(time: Date, act: () => void): void;
  /** Puts a document on the city's web host, under a name such as "goods/1.html", and returns its address. */
  publish(name: string, markup: string): string;
  /** Sends a text message to a phone number; the simulated phone shows it. */
  sendSms(phone: string, text: string): void;
  /** Sends a push message, such as "90101"; the simulated phone gives it to the pages that listen for its id. */
  push(messageId: string, content: string): void;
  /** Takes a part's own codes: it says what a bus reader shows, and undefined for a code that it does not know. */
  onCode(read: (code: string) => string | undefined): void;
  /** Tells a part which pay text the phone's user has paid. */
  onPaid(hear: (payText: string) => void): void;
}

/** Who asks, and what came with the question. */
export interface Asker {
  /** Empty for a phone without a session. */
  sessionId: string;
  user: CityUser | undefined;
  /** Query pairs of the address besides "token", such as "citycode". */
  query: URLSearchParams;
}

/** A business failure: its code and the message meant for the user. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

/** The refusal of a call whose session is missing or dead. */
export const sessionInvalid = () => new Refusal(ReplyCode.sessionInvalid, '登录已失效，请重新登录');

/** What may go wrong below the envelope: another status, a text that is no envelope, no reply at all. */
export type Fault = { status: number } | { text: string } | 'nothing';

/** Makes a call fail below the envelope. */
export class Breakdown extends Error {
  constructor(readonly fault: Fault) {
    super('breakdown');
  }
}

/** What the city does on one call. It answers with a "BODY" or throws a Refusal. */
export interface Answer {
  path: string;
  reply(parameters: unknown, asker: Asker): unknown;
}

export function answer<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  reply: (parameters: Parameters, asker: Asker) => Body,
): Answer {
  return { path: call.path, reply: (parameters, asker) => reply(parameters as Parameters, asker) };
}

/** As answer, for a call that needs a logged-in user. */
export function answerUser<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  reply: (parameters: Parameters, user: CityUser, asker: Asker) => Body,
): Answer {
  return answer(call, (parameters, asker) => {
    if (!asker.user) throw sessionInvalid();
    return reply(parameters, asker.user, asker);
  });
}

/** A part of the city: gets what the parts share, keeps its own data in memory, answers its calls. */
export type CityPart = (city: City) => Answer[];
