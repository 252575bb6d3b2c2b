import {
  addFavourites,
  cleanFavourites,
  deleteFavourites,
  type FavouriteGoods,
  favouriteList,
  UNKNOWN_GOODS,
} from '../../../contract/goods';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { goodsCard } from './goodsCard';

/** Goods that users have marked, the newest first. */
export const favourites: CityPart = (city) => {
  const { shop, residents } = city;
  const favouritesOf = (user: CityUser) => shop.goods.filter(({ id }) => user.favourites.has(id));

  const wangs = residents.withPhone(wang.phone)!.favourites;
  for (const goods of shop.goods.filter((one, index) => index % 3 === 0 || one.isWithdrawn))
    wangs.add(goods.id);

  return [
    answerUser(favouriteList, (asked, user) => {
      const marked = [...user.favourites].reverse().flatMap((id) => shop.goodsWith(id) ?? []);
      const LIST = marked.map((goods): FavouriteGoods => {
        const { SALE_PRICE, LIST_PRICE = SALE_PRICE, PROPERTIES, STYPE, ...card } = goodsCard(city, goods);
        return {
          ...card,
          BUY_PRICE: SALE_PRICE,
          LIST_PRICE,
          STATE: goods.isWithdrawn ? -1 : 0,
          PROPS: PROPERTIES,
        };
      });
      return listBody(LIST, asked);
    }),
    answerUser(addFavourites, ({ SPU_IDS }, { favourites }) => {
      if (!SPU_IDS.every((id) => shop.goodsWith(id))) throw new Refusal(UNKNOWN_GOODS, '商品不存在或已下架');
      for (const id of SPU_IDS) favourites.add(id);
      return {};
    }),
    answerUser(deleteFavourites, ({ SPU_IDS }, { favourites }) => {
      for (const id of SPU_IDS) favourites.delete(id);
      return {};
    }),
    answerUser(cleanFavourites, (_, user) => {
      for (const { id, isWithdrawn } of favouritesOf(user)) if (isWithdrawn) user.favourites.delete(id);
      return {};
    }),
  ];
};
