/*
 * Turns the shop's stored comments into the bodies that pages receive: commentSummary gathers the
 * comments on one SPU through commentsOn and passes the newest of them through commentBody.
 */
import { type Comment, CommentRank } from '../../../contract/comments';
import type { CommentSummary } from '../../../contract/goods';
import type { City } from '../answer';
import { timeText } from '../times';
import type { ShopComment } from './Shop';

export const commentBody = (city: City, comment: ShopComment): Comment => {
  // A path such as "/a.png" gets city.url in front, while an address without a leading slash stays
  // as it is.
  const inFull = (address: string) => (address.startsWith('/') ? city.url + address : address);
  return {
    COMMENT_ID: comment.id,
    ICON: inFull(comment.icon),
    USER_NAME: comment.writer,
    COMMENT_TIME: timeText(comment.time),
    RANK: comment.isRecommended ? CommentRank.recommended : CommentRank.ordinary,
    CONTENT: comment.content,
    IMAGES: comment.photos.map((photo) => ({ SMALL_PIC: inFull(photo), BIG_PIC: inFull(photo) })),
  };
};

/** The comments on goods, the newest first. */
export const commentsOn = ({ shop }: City, spuId: string): ShopComment[] =>
  shop.comments
    .filter(({ sku }) => sku.goods.id === spuId)
    .sort((one, other) => other.time.getTime() - one.time.getTime());

/** What a page of goods shows of their comments. */
export function commentSummary(city: City, spuId: string): CommentSummary {
  const all = commentsOn(city, spuId);
  // COUNT covers all the comments, but the list holds one at most, and is empty when there are
  // none.
  return { COUNT: all.length, COMMENT_LIST: all.slice(0, 1).map((one) => commentBody(city, one)) };
}
