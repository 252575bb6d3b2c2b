import { apiCall, changeCall, type ListBody, type PageParameters } from './ApiCall';
import type { Address } from './addresses';
import type { CommentSummary } from './goods';
import type { KQPayType, PayMode } from './payTypes';

// Draws: users buy tries, and when an issue is full one number wins the goods.

/** An issue of a draw. */
interface Issue {
  LUCK_SKU_ID: string;
  ISSUE: string;
}

export interface Draw extends Issue {
  PIC: string;
  TITLE: string;
  LIST_PRICE: string;
  NEED_TRIES: number;
  BEEN_TRIED: number;
}

/** What a try costs. */
export type TryPrice = Record<PayMode, number>;

export const DrawState = {
  running: 0,
  announced: 1,
} as const;
export type DrawState = (typeof DrawState)[keyof typeof DrawState];

export interface DrawDetail extends Omit<Draw, 'PIC'> {
  LUCK_SKU_STATE: DrawState;
  SPU_ID: string;
  DESCRIPTION?: string;
  PICS: string[];
  STORE_NAME: string;
  PAY_PRICE: TryPrice;
  /** The user's beans; absent for somebody who is not logged in. */
  POINTS?: number;
  /** 1 when the user takes part, and with how many tries. */
  TAKE_PART_IN: number;
  TRIES: number;
  /** Once this one is over: the running issue of the same goods, or this one when there is none. */
  LATEST_ISSUE?: string;
  WIN_USER?: Pick<Winner, 'ICON' | 'NICK_NAME' | 'TRIES' | 'WIN_TIME'> & { LUCK_NO: string };
  PRODUCT_PROP?: Record<string, string>;
  DETAIL_URL?: string;
  COMMENT_STAT?: CommentSummary;
}

/** The refusals when there is no such draw. */
export const UNKNOWN_DRAW = ['TRIER10001', 'TRIER10002'] as const;

export const drawDetail = apiCall<Issue, DrawDetail>('/trier/luck/detail');

/** STOCK is what is left when there are too few tries left. */
interface Shortage {
  OUT_OF_STOCK: number;
  STOCK?: number;
}

/** What tries would be and cost. */
export interface DrawSettlement {
  PAY_MODE: PayMode;
  PAY_FEE: number;
  ADDR?: Address;
  STORE_NAME: string;
  TITLE: string;
  POINTS: number;
  LUCK_SKU: Issue & {
    SKU_NUM: number;
    PIC: string;
    TITLE: string;
    PROPS_NAME: string;
    PAY_PRICE: TryPrice;
    LIST_PRICE: string;
  };
}

export const drawSettlement = apiCall<
  Issue & { SKU_NUM: number; PAY_MODE: PayMode; ADDR_ID?: string },
  Shortage & Partial<DrawSettlement>
>('trier/luck/settlement');

/** STATE is 1 when beans have paid at once; PAYMENT_STR is what a pay channel takes. */
export const orderTries = changeCall<
  Issue & { ADDR_ID: string; SKU_NUM: number; PAYMENT: KQPayType },
  Shortage & { ORDER_ID?: string; PAYMENT_STR?: string; STATE?: number }
>('trier/luck/ordering');

/** The user's numbers of a paid order or of an issue. */
export const luckyNumbers = apiCall<
  { ORDER_NO: string } | Issue,
  Issue & {
    TRIES: number;
    PIC: string;
    LUCK_NOS: string[];
    /** Tries that came too late and were paid back. */
    REFUND_TRIES: number;
    /** As in the detail. */
    LATEST_ISSUE: string;
  }
>('/trier/my_luck_no/list');

export const drawList = apiCall<PageParameters, ListBody<Draw>>('/trier/luck/list');

export interface Winner extends Issue {
  ICON?: string;
  NICK_NAME: string;
  WIN_NO: string;
  WIN_TIME: string;
  TRIES: number;
  PIC: string;
}

/** The last winners, of all draws or of one. */
export const winnerList = apiCall<PageParameters & { LUCK_SKU_ID?: string }, ListBody<Winner>>(
  'trier/luck/winner/list',
);

export const participantList = apiCall<
  PageParameters & Issue,
  ListBody<{ ICON?: string; NICK_NAME: string; TRIES: number; CREATE_TIME: string }>
>('trier/luck/join/list');

/** Which of the user's draws are asked for. */
export const AskedDraws = {
  ...DrawState,
  all: 2,
} as const;
export type AskedDraws = (typeof AskedDraws)[keyof typeof AskedDraws];

/** HAS_WON is 1 for who has won. What runs may have a 0, and what is lost null. */
export const myDraws = apiCall<
  PageParameters & { STATE: AskedDraws },
  ListBody<Draw & { TRIES: number; HAS_WON?: number | null }>
>('/trier/my_luck/list');
