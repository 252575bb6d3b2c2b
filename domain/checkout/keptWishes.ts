import { pageText } from '../../framework/runtime/store/pageText';
import type { CheckoutChoice, Memos } from './CheckoutKind';

/** What the user has chosen and written, for when the phone loads the page anew. */
interface Wishes {
  choice: CheckoutChoice;
  /** The city has not said yet what that is and costs. */
  isUnpriced: boolean;
  /** They were choosing something on a page above. */
  isPicking: boolean;
  memos: Memos;
}

const wishes = pageText('checkoutwishes', 'user');

export const keepWishes = (value: Wishes): void => wishes.keep(JSON.stringify(value));

export function keptWishes(): Wishes | undefined {
  const kept = wishes.read();
  return kept ? JSON.parse(kept) : undefined;
}
