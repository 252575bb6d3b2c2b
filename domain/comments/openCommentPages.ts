import type { OrderType } from '../../contract/orders';
import { openFor } from '../../framework/page/openFor';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { text } from '../../framework/server/sent';
import { shownOrderKind } from '../orders/openOrderDetail';
import {
  CommentaryPlace,
  CommentDetailPlace,
  CommentListPlace,
  CommentSuccessPlace,
  TrialCommentaryPlace,
} from '../places/shopPlaces';

// The pages about comments, and what each is opened for.

/** The goods whose comments are listed. */
export const commentedSpu = textHandOver('commentlistspuid', 'phone');
/** The comment that is shown in full. */
export const shownComment = textHandOver('ewoiknoklmvlon', 'phone');

export const openCommentList = (spuId: string) => openFor(commentedSpu, spuId, CommentListPlace);
export const openCommentDetail = (commentId: string) => openFor(shownComment, commentId, CommentDetailPlace);

/** The order that is commented on: its id, and after a comma the SKU that alone is meant. */
const commentedOrder = textHandOver('comentarydsalfjwi', 'user');
/** The order that was commented on last. */
export const lastCommented = textHandOver('lastcommented', 'user');
/** How many pages a published comment closes: the page it was written on, and those on the way there. */
const popCount = textHandOver('wermtqp15pop', 'user');

/** Reads the count for the last time. */
export const takePopCount = (): number => Number.parseInt(popCount.takeOpenedFor() ?? '', 10) || 1;

/** For pages that lead to a comment by way of another page. */
export const leavePopCount = (count: number): void => popCount.leave(String(count));

/** Opens the page to comment on an order; with a SKU only on that. */
export function openCommentary(orderId: string, pagesToClose: number, skuId?: string): void {
  leavePopCount(pagesToClose);
  openFor(commentedOrder, [orderId, text(skuId)].filter(Boolean).join(','), CommentaryPlace);
}

export function openTrialCommentary(orderId: string, pagesToClose: number): void {
  leavePopCount(pagesToClose);
  openFor(commentedOrder, orderId, TrialCommentaryPlace);
}

/** What the page to write on was opened for. */
export function readCommentedOrder(): { orderId: string; skuId: string } {
  const [orderId = '', skuId = ''] = (commentedOrder.openedFor() ?? '').split(',');
  return { orderId, skuId };
}

/** Opens the page that thanks for a comment. It closes the others by itself. */
export function openCommentSuccess(kind: OrderType): void {
  lastCommented.leave(readCommentedOrder().orderId);
  popCount.forget();
  openFor(shownOrderKind, String(kind), CommentSuccessPlace);
}
