import { luckyNumbers } from '../../contract/draws';
import { patiently } from '../../domain/results/startResultPage';
import { post } from '../../framework/server/post';
import { number, type Sent, text, texts } from '../../framework/server/sent';

/** What became of the tries of an order. */
export interface LuckyNumbers {
  id: string;
  issue: string;
  /** None when all were taken before the money came. */
  tries: number;
  /** Those that came too late. */
  refunded: number;
  picture: string;
  numbers: string[];
  latestIssue: string;
}

const QUIET_QUESTIONS = 3;

function read(sent: Sent<NonNullable<typeof luckyNumbers.body>>): LuckyNumbers | undefined {
  // Without a count nobody knows: that must not read as "sold out".
  const tries = number(sent.TRIES, Number.NaN);
  if (Number.isNaN(tries)) return undefined;
  return {
    id: text(sent.LUCK_SKU_ID),
    issue: text(sent.ISSUE),
    tries: Math.trunc(tries),
    refunded: number(sent.REFUND_TRIES),
    picture: text(sent.PIC),
    numbers: texts(sent.LUCK_NOS),
    latestIssue: text(sent.LATEST_ISSUE),
  };
}

/** Asks again when there is no answer. Only the last question waits long, and tells the user why it failed. */
export async function askLuckyNumbers(orderId: string): Promise<LuckyNumbers | undefined> {
  for (let asked = 0; asked <= QUIET_QUESTIONS; asked++) {
    const options = asked < QUIET_QUESTIONS ? { cancelPrevious: true, quiet: true } : patiently;
    const sent = await post(luckyNumbers, { ORDER_NO: orderId }, options);
    const known = sent && read(sent);
    if (known) return known;
  }
  return undefined;
}
