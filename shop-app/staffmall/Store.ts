import type { StaffStore } from '../../contract/goods';
import { readGoodsCard, type ShownGoods } from '../../domain/goods/readGoodsCard';
import { list, type Sent, text } from '../../framework/server/sent';

const SHOWN_GOODS = 3;

/** A store of the staff shop, with the first of its goods. */
export interface Store {
  id: string;
  picture: string;
  goods: ShownGoods[];
}

export const readStore = (store: Sent<StaffStore>): Store => ({
  id: text(store.STORE_ID),
  picture: text(store.IMAGE_ADDR),
  goods: list(store.SKUS).slice(0, SHOWN_GOODS).map(readGoodsCard),
});
