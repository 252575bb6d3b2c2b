import { apiCall, type ListBody, type PageParameters, repeatableCall } from './ApiCall';
import type { Comment } from './comments';

/** What becomes of goods that are bought: the "STYPE" of records. */
export const GoodsType = {
  toAddress: 0,
  travel: 2,
  busTickets: 3,
  /** Fetched in a shop. */
  offline: 4,
  codes: 5,
  card: 6,
} as const;
export type GoodsType = (typeof GoodsType)[keyof typeof GoodsType];

/** One specification that can be bought. */
export interface Sku {
  /** These keys are spelled small. */
  skuid: string;
  /** Yuan. */
  sale_price: string;
  stock?: number;
  small_pic?: string;
  /** What the price saves, in the server's words. */
  discount?: string;
}

/** A property of goods that the user chooses a value of, such as a colour. */
export interface SkuProperty {
  SKU_PID: string;
  SKU_PNAME: string;
  SKU_VALUES: { SKU_VID: string; SKU_VNAME: string }[];
}

/** What the goods page shows of the comments. */
export interface CommentSummary {
  COUNT: number;
  COMMENT_LIST: Comment[];
}

/** Goods with their specifications. Amounts to recharge are goods too, which have nothing but those. */
export interface GoodsDetail {
  SPU_ID: string;
  SKU_PROP: SkuProperty[];
  /** By the chosen values, "12:34;13:57": property id and value id. */
  SKU_MAP: Record<string, Sku>;
  NAME?: string;
  DESCRIPTION?: string;
  IMAGES?: string[];
  STORE_ID?: string;
  STORE_NAME?: string;
  BRAND_CN_NAME?: string;
  /** A coupon that serves for these goods. */
  COUPON_ITEM?: { NAME: string };
  IS_FAVORITE?: number;
  /** 1 for goods that were withdrawn. */
  STATE?: number;
  STOCK?: number;
  /** 1 when a staff card can pay. */
  IS_STAFF_PAY?: number;
  /** How many one user may buy; 0 for any number. */
  QUOTA?: number;
  SALE_PRICE?: string;
  LIST_PRICE?: string;
  /** Names and values, in this order. */
  PRODUCT_PROP?: Record<string, string>;
  /** Address of a document with pictures. */
  DETAIL_URL?: string;
  COMMENT_STAT?: CommentSummary;
}

/** The refusal of every call about goods that there are not any more. */
export const UNKNOWN_GOODS = 'SHP100007';

export const goodsDetail = apiCall<{ SPU_ID: string }, GoodsDetail>('ecshop-api/goods/detail');

/** Goods as lists show them. */
export interface GoodsCard {
  SPU_ID: string;
  NAME: string;
  DESCRIPTION: string;
  PIC: string;
  SALE_PRICE: string;
  LIST_PRICE?: string;
  /** The specification to begin with, "12:34;13:57"; may be empty. */
  PROPERTIES: string;
  STYPE: GoodsType;
}

export const recommendedGoods = apiCall<PageParameters, ListBody<GoodsCard>>(
  'ecshop-api/goods/recommend/list',
);

/** Goods that the user has marked. */
export interface FavouriteGoods {
  SPU_ID: string;
  NAME: string;
  DESCRIPTION: string;
  PIC: string;
  BUY_PRICE: string;
  LIST_PRICE: string;
  /** -1 for goods that can no longer be bought. */
  STATE: number;
  PROPS: string;
}

export const favouriteList = apiCall<PageParameters, ListBody<FavouriteGoods>>('ecshop-api/favorite/list');
export const addFavourites = repeatableCall<{ SPU_IDS: string[] }>('ecshop-api/favorite/add');
export const deleteFavourites = repeatableCall<{ SPU_IDS: string[] }>('ecshop-api/favorite/delete');
/** Removes the ones that can no longer be bought. */
export const cleanFavourites = repeatableCall('ecshop-api/favorite/clean');

/** A store of the staff shop with some of its goods. */
export interface StaffStore {
  STORE_ID: string;
  IMAGE_ADDR: string;
  SKUS: {
    SPU_ID: string;
    NAME: string;
    MIDDLE_PIC: string;
    SALE_PRICE: string;
    LIST_PRICE: string;
    PROPERTIES: string;
    STYPE: GoodsType;
  }[];
}

export const staffStoreList = apiCall<PageParameters, ListBody<StaffStore>>('ecshop-api/staff/store/list');

export interface StaffStoreDetail {
  STORE_NAME: string;
  PICS: { IMAGE_ADDR: string }[];
  CATEGORY_LIST: { CATEGORY_ID: string; NAME: string }[];
}

export const staffStoreDetail = apiCall<{ STORE_ID: string }, StaffStoreDetail>(
  'ecshop-api/staff/store/detail',
);

/** With an empty CATEGORY_ID the goods of all categories. */
export const staffStoreGoods = apiCall<
  PageParameters & { STORE_ID: string; CATEGORY_ID: string },
  ListBody<GoodsCard>
>('ecshop-api/staff/store/goods');
