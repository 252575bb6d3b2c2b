import { luckyNumbers } from '../../contract/draws';
import { laterIssue } from '../../domain/trials/ShownDraw';
import { type CallOptions, post } from '../../framework/server/post';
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
    latestIssue: laterIssue(sent),
  };
}

/** Undefined as long as the city has not said what became of the order. */
export async function askLuckyNumbers(
  orderId: string,
  options: CallOptions,
): Promise<LuckyNumbers | undefined> {
  const sent = await post(luckyNumbers, { ORDER_NO: orderId }, options);
  return sent && read(sent);
}
