import type { ApiCall } from '../../contract/ApiCall';
import type { CallFailure } from '../../framework/server/failures';
import { mayBeDone, withoutCopy } from '../../framework/server/mayBeDone';
import { post } from '../../framework/server/post';
import { reportFailure } from '../../framework/server/reportFailure';
import type { Sent } from '../../framework/server/sent';

/** A slow yes is better than none: who gives up early orders twice. */
const PATIENCE = 20_000;

/** No answer says whether the order was taken. */
export class LostOrder extends Error {}

/**
 * Sends an order, for orderAndPay. Gives what the city says of it; undefined when it refused, which the user knows by
 * then. Refusals that the page explains itself go to onRefusal, which says whether it did.
 */
export async function postOrder<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  order: Parameters,
  onRefusal: (failure: CallFailure) => boolean = () => false,
): Promise<Sent<Body> | undefined> {
  let isLost = false;
  const ordered = await post(call, order, {
    atLeastMs: PATIENCE,
    onFailure(failure) {
      isLost = mayBeDone(failure);
      if (!isLost) return onRefusal(failure);
      reportFailure(withoutCopy(failure));
      return true;
    },
  });
  if (isLost) throw new LostOrder();
  return ordered;
}
