import { apiCall, changeCall, type ListBody, type NoParameters, repeatableCall } from './ApiCall';
import type { GoodsType } from './goods';

export interface CartLine {
  SKU_ID: string;
  SPU_ID: string;
  NAME: string;
  PIC: string;
  /** "12:34;13:57", and the same for people. */
  PROPS: string;
  PROPS_NAME: string;
  /** The cart shows only goods that are sent to an address. */
  STYPE: GoodsType;
  /** 0 while it can be bought. */
  STATE: number;
  NUM: number;
  STOCK: number;
  /** How many one user may buy; 0 for any number. */
  QUOTA: number;
  BUY_PRICE: number;
  LIST_PRICE: number;
  IS_STAFF_PAY: number;
}

export interface CartStore {
  STORE_ID: string;
  STORE_NAME: string;
  STORE_LOGO: string;
  SKU_LIST: CartLine[];
}

/** The whole cart. */
export const cartList = apiCall<NoParameters, ListBody<CartStore>>('ecshop-api/cart/list');
export const cartQuantity = apiCall<NoParameters, { SKU_NUM: number }>('ecshop-api/cart/sku/quantity');
export const addToCart = changeCall<{ STORE_ID: string; SPU_ID: string; SKU_ID: string; SKU_NUM: number }>(
  'ecshop-api/cart/add',
);
export const editCart = repeatableCall<{ SKU_LIST: { SKU_ID: string; SKU_NUM: number }[] }>(
  'ecshop-api/cart/edit',
);
export const deleteFromCart = changeCall<{ SKU_IDS: string[] }>('ecshop-api/cart/delete');
export const clearInvalidInCart = repeatableCall('ecshop-api/cart/invalid/clear');
