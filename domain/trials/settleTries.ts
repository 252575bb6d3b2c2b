import { type DrawSettlement, drawSettlement } from '../../contract/draws';
import type { PayMode } from '../../contract/payTypes';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { type CallOptions, post } from '../../framework/server/post';
import { isYes, type Sent, whole } from '../../framework/server/sent';

interface Tries {
  LUCK_SKU_ID: string;
  ISSUE: string;
  SKU_NUM: number;
  PAY_MODE: PayMode;
  ADDR_ID?: string;
}

/** How many tries are left, when the city says that there are too few. */
export const shortageOf = (reply: Sent<{ OUT_OF_STOCK: number; STOCK: number }>): number | undefined =>
  isYes(reply.OUT_OF_STOCK) ? Math.max(0, whole(reply.STOCK, 0)) : undefined;

/** Tells the user that only so many tries are left. Gives whether they take those. */
export async function takesRest(left: number): Promise<boolean> {
  const message = `试手气剩余数量不足，还剩${left}人次`;
  if (left) return showDialog({ message: `${message},是否购买${left}人次` });
  await showDialog({ message, cancel: '' });
  return false;
}

/**
 * Asks what tries cost, or the rest of them when too few are left and the user takes that. Gives the answer, and how
 * many tries it is for.
 */
export async function settleTries(
  tries: Tries,
  options: CallOptions & { onShortage?(left: number): void } = {},
): Promise<{ settled: Sent<DrawSettlement>; tries: number } | undefined> {
  const settled = await post(drawSettlement, tries, { ...options, cancelPrevious: true });
  const left = settled && shortageOf(settled);
  if (left === undefined) return settled && { settled, tries: tries.SKU_NUM };
  options.onShortage?.(left);
  return (await takesRest(left)) ? settleTries({ ...tries, SKU_NUM: left }, options) : undefined;
}
