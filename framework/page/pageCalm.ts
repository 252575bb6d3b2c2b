import { onNextTouch } from '../runtime/onTouch';
import { within } from '../runtime/within';

/**
 * The page stands, or the user has begun to use it. What is not seen yet loads from then on: before, the network belongs to
 * what is.
 */
export const pageCalm: Promise<unknown> = within(3000, new Promise<void>(onNextTouch));
