import type * as contract from '../../contract/cart';
import { GoodsType } from '../../contract/goods';
import { fen, isYes, list, type Sent, text, whole } from '../../framework/server/sent';

/** Goods that lie in the cart. */
export interface CartGoods {
  /** Of the specification that was chosen. */
  id: string;
  /** Of the goods, whatever their colour or size. */
  goodsId: string;
  name: string;
  picture: string;
  /** The chosen values, "12:34;13:57", and in words. */
  values: string;
  kind: string;
  /** In fen; NaN when the city does not say. */
  price: number;
  listPrice: number;
  quantity: number;
  stock: number;
  /** How many one user may buy; 0 for any number. */
  quota: number;
  takesStaffCard: boolean;
  /** They can no longer be bought. */
  isGone: boolean;
}

/** A store with those of its goods that lie in the cart. */
export interface CartStore {
  id: string;
  name: string;
  logo: string;
  goods: readonly CartGoods[];
}

const readGoods = (line: Sent<contract.CartLine>): CartGoods => ({
  id: text(line.SKU_ID),
  goodsId: text(line.SPU_ID),
  name: text(line.NAME),
  picture: text(line.PIC),
  values: text(line.PROPS),
  kind: text(line.PROPS_NAME),
  price: fen(line.BUY_PRICE, Number.NaN),
  listPrice: fen(line.LIST_PRICE),
  quantity: whole(line.NUM, 0),
  stock: whole(line.STOCK, 0),
  quota: whole(line.QUOTA, 0),
  takesStaffCard: isYes(line.IS_STAFF_PAY),
  isGone: whole(line.STATE) !== 0,
});

export const readCartStore = (store: Sent<contract.CartStore>): CartStore => ({
  id: text(store.STORE_ID),
  name: text(store.STORE_NAME),
  logo: text(store.STORE_LOGO),
  goods: list(store.SKU_LIST)
    .filter(({ STYPE }) => whole(STYPE) === GoodsType.toAddress)
    .map(readGoods),
});
