import { apiCall, changeCall, type ListBody, type PageParameters } from './ApiCall';

export const CommentRank = {
  ordinary: 0,
  /** By the shop. */
  recommended: 1,
} as const;

/** What a buyer says about goods. */
export interface Comment {
  COMMENT_ID: string;
  ICON: string;
  USER_NAME: string;
  /** "2018-03-09 14:05:00". */
  COMMENT_TIME: string;
  RANK: number;
  CONTENT: string;
  IMAGES: { SMALL_PIC: string; BIG_PIC: string }[];
}

/** All, or those of a rank. */
export const commentList = apiCall<
  PageParameters & { SPU_ID: string; RANK?: typeof CommentRank.recommended },
  ListBody<Comment>
>('ecshop-api/comment/list');

/** IMAGES are public addresses of uploaded photos. */
export const addComments = changeCall<{
  ORDER_ID: string;
  COMMENTS: { SKU_ID: string; CONTENT: string; IMAGES: string[] }[];
}>('ecshop-api/comment/add');

/** A comment with its stars and the document that its writer made. */
export const commentDetail = apiCall<
  { COMMENT_ID: string },
  Omit<Comment, 'CONTENT' | 'IMAGES'> & {
    STAR: number;
    CONTENT_URL: string;
    /** The goods as an order holds them. */
    SKU: { SKU_ID: string; SPU_ID: string; SKU_NAME: string; SKU_PIC: string; SKU_PROPS_NAME: string };
  }
>('trier/day/comment/detail');

/** What somebody writes who has tried goods. CONTENT is markup with pictures in it. */
export const addTrialComment = changeCall<{ ORDER_ID: string; STAR: number; CONTENT: string }>(
  'trier/day/comment/add',
);
