import type { GoodsCard } from '../../contract/goods';
import { number, type Sent, text } from '../../framework/server/sent';
import { listPriceAbove } from './listPriceAbove';

/** Goods as a small card shows them. */
export interface ShownGoods {
  id: string;
  name: string;
  description: string;
  picture: string;
  /** Yuan, as the server writes them. */
  price: string;
  /** Empty unless it is higher. */
  listPrice: string;
  /** The values to begin with on its page, "12:34;13:57". */
  values: string;
  type: number;
}

/** Reads goods of a list. Those of the staff shop have their picture under a key of its own. */
export const readGoodsCard = (goods: Sent<GoodsCard> & { MIDDLE_PIC?: unknown }): ShownGoods => ({
  id: text(goods.SPU_ID),
  name: text(goods.NAME),
  description: text(goods.DESCRIPTION),
  picture: text(goods.PIC) || text(goods.MIDDLE_PIC),
  price: text(goods.SALE_PRICE),
  listPrice: text(listPriceAbove(goods.SALE_PRICE, goods.LIST_PRICE)),
  values: text(goods.PROPERTIES),
  type: number(goods.STYPE),
});
