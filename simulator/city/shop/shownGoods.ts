import type { City } from '../answer';
import { goodsDocument } from './goodsDocument';
import { goodsPicture } from './goodsPicture';
import type { ShopGoods } from './Shop';
import { commentSummary } from './shownComments';

/** What a page in full shows of goods, whether they are sold, tried or drawn. */
export function shownGoods(city: City, goods: ShopGoods) {
  const { id, store, facts } = goods;
  return {
    SPU_ID: id,
    DESCRIPTION: goods.description,
    PICS: ['', ' 细节', ' 包装'].map((view) => goodsPicture(city, goods, 750, view)),
    ...(facts && { PRODUCT_PROP: facts }),
    ...(!store.isOffline && {
      DETAIL_URL: city.publish(`goods/${id}.html`, goodsDocument(city, goods)),
    }),
    COMMENT_STAT: commentSummary(city, id),
  };
}
