import type { ApiCall } from '../../contract/ApiCall';
import { UNKNOWN_ORDER } from '../../contract/orders';
import { KQException } from '../../framework/server/failures';
import { type CallOptions, post } from '../../framework/server/post';
import type { Sent } from '../../framework/server/sent';
import type { FindOutOptions } from '../../framework/server/unclearChanges';

/** Calls the city about an order or what belongs to one. Gives null, without a word, when there is no such order. */
export async function postUnlessGone<Parameters, Body>(
  call: ApiCall<Parameters, Body>,
  parameters: Parameters,
  { onFailure, ...options }: CallOptions & FindOutOptions<NoInfer<Body>> = {},
): Promise<Sent<Body> | undefined | null> {
  let isGone = false;
  const body = await post(call, parameters, {
    ...options,
    onFailure(failure) {
      isGone = failure instanceof KQException && failure.code === UNKNOWN_ORDER;
      return isGone || Boolean(onFailure?.(failure));
    },
  });
  return isGone ? null : body;
}
