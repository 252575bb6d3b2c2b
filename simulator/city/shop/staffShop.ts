/*
 * Answers three requests about the stores marked for staff: the stores with their goods, the
 * detail of one store, and its goods by category. The stores are picked once, when the part is set
 * up, and all three answers read that same array, two of them through storeWith. Goods get their
 * shape from goodsCard.
 */
import { staffStoreDetail, staffStoreGoods, staffStoreList } from '../../../contract/goods';
import { answer, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { goodsCard } from './goodsCard';
import type { ShopStore } from './Shop';

/** The stores where the staff buys with its card. */
export const staffShop: CityPart = (city) => {
  const stores = city.shop.stores.filter(({ isForStaff }) => isForStaff);
  // Searches the staff stores only, so the id of any other store is refused just like an unknown
  // one.
  const storeWith = (id: string): ShopStore => {
    const store = stores.find((one) => one.id === id);
    if (!store) throw new Refusal('SHP100008', '店铺不存在或已关闭');
    return store;
  };
  const banner = ({ name, drawing }: ShopStore) => picture(city, name, 750, 300, drawing);

  return [
    answer(staffStoreList, (asked) => {
      const LIST = stores.map((store) => ({
        STORE_ID: store.id,
        IMAGE_ADDR: banner(store),
        SKUS: store.goods.map((goods) => {
          const { PIC, LIST_PRICE, DESCRIPTION, ...card } = goodsCard(city, goods);
          // Goods without a list price repeat their sale price here.
          return { ...card, MIDDLE_PIC: PIC, LIST_PRICE: LIST_PRICE ?? card.SALE_PRICE };
        }),
      }));
      return listBody(LIST, asked);
    }),
    answer(staffStoreDetail, ({ STORE_ID }) => {
      const store = storeWith(STORE_ID);
      return {
        STORE_NAME: store.name,
        PICS: [{ IMAGE_ADDR: banner(store) }, { IMAGE_ADDR: picture(city, '员工专享 刷卡就买', 750, 300) }],
        CATEGORY_LIST: store.categories.map(({ id, name }) => ({ CATEGORY_ID: id, NAME: name })),
      };
    }),
    answer(staffStoreGoods, ({ STORE_ID, CATEGORY_ID, ...asked }) => {
      // Without a CATEGORY_ID, all goods of the store fit.
      const fits = storeWith(STORE_ID).goods.filter((one) => !CATEGORY_ID || one.categoryId === CATEGORY_ID);
      return listBody(
        fits.map((one) => goodsCard(city, one)),
        asked,
      );
    }),
  ];
};
