import type { FavouriteGoods } from '../../contract/goods';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { priceOf, type Sent, text, whole } from '../../framework/server/sent';

const GONE = -1;

/** Goods that the user has marked. */
export interface Favourite {
  id: string;
  name: string;
  description: string;
  picture: string;
  price: string;
  listPrice: string;
  /** The values to begin with on its page, "12:34;13:57". */
  values: string;
  /** They can no longer be bought. */
  isGone: boolean;
}

export const readFavourite = (goods: Sent<FavouriteGoods>): Favourite => ({
  id: text(goods.SPU_ID),
  name: text(goods.NAME),
  description: text(goods.DESCRIPTION),
  picture: text(goods.PIC),
  price: priceOf(goods.BUY_PRICE),
  listPrice: priceOf(listPriceAbove(goods.BUY_PRICE, goods.LIST_PRICE)),
  values: text(goods.PROPS),
  isGone: whole(goods.STATE) === GONE,
});
