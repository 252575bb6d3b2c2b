import { apiCall } from './ApiCall';

/** One specification that can be bought. */
export interface Sku {
  /** These keys are spelled small. */
  skuid: string;
  /** Yuan. */
  sale_price: number;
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

/** Goods with their specifications. Amounts to recharge are goods too. */
export interface GoodsDetail {
  SPU_ID: string;
  SKU_PROP: SkuProperty[];
  /** By the chosen values, "12:34;13:57": property id and value id. */
  SKU_MAP: Record<string, Sku>;
}

export const goodsDetail = apiCall<{ SPU_ID: string }, GoodsDetail>('ecshop-api/goods/detail');
