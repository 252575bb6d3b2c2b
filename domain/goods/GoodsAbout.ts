import type { GoodsDetail } from '../../contract/goods';
import { list, number, type Sent, text } from '../../framework/server/sent';
import { type BuyerComment, readComment } from '../comments/BuyerComment';

/** What there is to read of goods. */
export interface GoodsAbout {
  /** Names and values. */
  properties: readonly (readonly [string, string])[];
  /** Address of what the store has written of them. */
  detailUrl: string;
  commentCount: number;
  comment?: BuyerComment;
}

export function readGoodsAbout({
  PRODUCT_PROP,
  DETAIL_URL,
  COMMENT_STAT,
}: Sent<Pick<GoodsDetail, 'PRODUCT_PROP' | 'DETAIL_URL' | 'COMMENT_STAT'>>): GoodsAbout {
  const [comment] = list(COMMENT_STAT?.COMMENT_LIST);
  return {
    properties: Object.entries(PRODUCT_PROP ?? {}).map(([name, value]) => [name, text(value)]),
    detailUrl: text(DETAIL_URL),
    commentCount: number(COMMENT_STAT?.COUNT),
    comment: comment && readComment(comment),
  };
}
