import { PayMode } from '../../contract/payTypes';
import { fen, whole } from '../../framework/server/sent';

/**
 * A list price as it came, where it is above what goods cost: no other is worth striking out. Both are in yuan, unless the
 * goods cost beans, which are no money.
 */
export const listPriceAbove = (price: unknown, listPrice: unknown, payMode?: unknown): unknown => {
  const least = whole(payMode) === PayMode.beans ? 0 : fen(price, Number.NaN);
  return fen(listPrice) > least ? listPrice : undefined;
};
