import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';
import type { Address } from './addresses';
import type { Postage } from './checkout';
import type { CommentSummary, GoodsCard } from './goods';
import type { KQPayType, PayMode } from './payTypes';

// Goods that users try: a daily trial opens at a time, for few pieces, for beans or little money.

export interface Trial {
  DAY_SKU_ID: string;
  TITLE: string;
  PIC: string;
  PAY_MODE: PayMode;
  PAY_PRICE: number | string;
  LIST_PRICE: string;
  /** How many pieces are left. */
  REMAINING: number;
  /** "2018-03-09 14:05:00", the city's time. */
  START_TIME: string;
  END_TIME: string;
}

export const trialList = apiCall<PageParameters, ListBody<Trial>>('trier/day/list');

export interface TrialDetail extends Omit<Trial, 'PIC'> {
  SPU_ID: string;
  /** Markup. */
  DESCRIPTION: string;
  PICS: string[];
  /** 1 when the user has joined. */
  TAKE_PART_IN: number;
  PRODUCT_PROP?: Record<string, string>;
  DETAIL_URL?: string;
  COMMENT_STAT: CommentSummary;
}

/** The refusals when there is no such trial. */
export const UNKNOWN_TRIAL = ['TRIER20001', 'TRIER20003'] as const;

export const trialDetail = apiCall<{ DAY_SKU_ID: string }, TrialDetail>('trier/day/detail');

/** What joining a trial would be and cost. */
export interface TrialSettlement {
  PAY_MODE: PayMode;
  /** All that there is to pay, carriage included. */
  COUNT_FEE: number;
  ADDR?: Address;
  STORE_NAME: string;
  /** The user's beans. */
  POINTS?: number;
  /** Absent where beans pay: those goods travel free. */
  POSTAL_FEE?: Postage[];
  DAY_SKU: {
    DAY_SKU_ID: string;
    SKU_NUM: number;
    PAY_MODE: PayMode;
    PAY_PRICE: number | string;
    LIST_PRICE: string;
    PIC: string;
    TITLE: string;
    PROPS_NAME: string;
  };
}

export const trialSettlement = apiCall<{ DAY_SKU_ID: string; SKU_NUM: 1; ADDR_ID?: string }, TrialSettlement>(
  'trier/day/settlement',
);

export const orderTrial = changeCall<
  {
    ADDR_ID: string;
    DAY_SKU_ID: string;
    SKU_NUM: number;
    PAYMENT: KQPayType;
    /** The settlement's COUNT_FEE. */
    TOTAL_PRICE: number;
    CARRY_MODE?: string;
    MEMO?: string;
  },
  { ORDER_ID: string; PAYMENT_STR: string }
>('ecshop-api/trier/day/ordering');

/** An entry of the trial home. */
export interface TrialSection {
  /** "trier_day_sku", "trier_luck_sku" or "trier_finance". */
  AD_ID: string;
  GOTO?: string;
  PIC: string;
  TITLE: string;
  /** Those of the daily trial that it shows. */
  START_TIME?: string;
  END_TIME?: string;
}

export const trialSections = apiCall<NoParameters, { LIST: TrialSection[] }>('trier/home/sections');

/** Goods worth trying, all or those of a brand or a category. */
export const trialGoods = apiCall<
  PageParameters & { BRAND_ID?: string; CATA_ID?: string },
  ListBody<GoodsCard>
>('trier/goods/list');

export interface TrialBrand {
  NAME: string;
  IMAGES: { IMAGE_ADDR: string; IMAGE_GOTO: string }[];
}

export const trialBrand = apiCall<{ BRAND_ID: string }, TrialBrand>('trier/brand/detail');
export const trialCategories = apiCall<NoParameters, { LIST: { CATA_ID: string; NAME: string }[] }>(
  'trier/cata/list',
);
