import type { Comment } from '../../contract/comments';
import { list, type Sent, text, whole } from '../../framework/server/sent';
import { plainText } from '../../framework/widgets/texts/plainText';

/** What a buyer says about goods. */
export interface BuyerComment {
  id: string;
  /** One of the contract's, or another. */
  rank: number;
  /** Address of the writer's picture. */
  icon: string;
  writer: string;
  time: string;
  text: string;
  /** Addresses: the small ones stand in the page, the big ones are for the whole screen. */
  pictures: readonly { small: string; big: string }[];
}

export const readComment = (comment: Sent<Comment>): BuyerComment => ({
  id: text(comment.COMMENT_ID),
  rank: whole(comment.RANK, 0),
  icon: text(comment.ICON),
  writer: text(comment.USER_NAME),
  time: text(comment.COMMENT_TIME),
  text: plainText(text(comment.CONTENT)),
  pictures: list(comment.IMAGES).map(({ SMALL_PIC, BIG_PIC }) => ({
    small: text(SMALL_PIC),
    big: text(BIG_PIC),
  })),
});
