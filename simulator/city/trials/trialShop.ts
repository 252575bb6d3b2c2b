import { trialBrand, trialCategories, trialGoods } from '../../../contract/trials';
import { answer, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { goodsCard } from '../shop/goodsCard';

/** Goods that are recommended to who tries others. Each store is a brand. */
export const trialShop: CityPart = (city) => {
  const stores = city.shop.stores.filter(({ isForStaff }) => !isForStaff);

  return [
    answer(trialGoods, ({ BRAND_ID, CATA_ID, ...asked }) => {
      const shown = stores
        .filter(({ id }) => !BRAND_ID || id === BRAND_ID)
        .flatMap(({ goods }) => goods)
        .filter(({ categoryId, isWithdrawn }) => !isWithdrawn && (!CATA_ID || categoryId === CATA_ID));
      return listBody(
        shown.map((goods) => goodsCard(city, goods)),
        asked,
      );
    }),

    answer(trialBrand, ({ BRAND_ID }) => {
      const store = stores.find(({ id }) => id === BRAND_ID);
      if (!store) throw new Refusal('TRIER30001', '品牌不存在');
      const image = (title: string, IMAGE_GOTO: string) => ({
        IMAGE_ADDR: picture(city, title, 750, 400, store.drawing),
        IMAGE_GOTO,
      });
      return {
        NAME: store.name,
        IMAGES: [image(store.name, ''), image('每日试 先到先得', 'module=trial-app&page=dailytrial')],
      };
    }),

    answer(trialCategories, () => ({
      LIST: stores
        .flatMap(({ categories }) => categories)
        .map(({ id, name }) => ({ CATA_ID: id, NAME: name })),
    })),
  ];
};
