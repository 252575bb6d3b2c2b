import type { ApiCall } from '../../contract/ApiCall';
import { CHANGE_PATIENCE } from './exchange';
import { Superseded } from './failures';
import { post } from './post';
import type { Sent } from './sent';
import type { Finding } from './unclearChanges';

/**
 * For findOut: asks the city quietly how things stand, with the patience of a change, and reads from its answer what a
 * change has made.
 */
export async function findIn<Parameters, Body, Found>(
  question: ApiCall<Parameters, Body>,
  parameters: Parameters,
  read: (body: Sent<Body>) => Finding<Found>,
): Promise<Finding<Found>> {
  const body = await post(question, parameters, { quiet: true, atLeastMs: CHANGE_PATIENCE }).catch(
    (failure) => {
      // The page asks the same for itself. What became of the change is still wanted.
      if (failure instanceof Superseded) return undefined;
      throw failure;
    },
  );
  // A yes without a body says nothing.
  return body && Object.keys(body).length ? (read(body) ?? false) : undefined;
}
