import { type GoodsDetail, goodsDetail, recommendedGoods, UNKNOWN_GOODS } from '../../../contract/goods';
import { yuanText } from '../../../framework/runtime/texts/money';
import { answer, type CityPart, type CityUser, Refusal } from '../answer';
import { rechargeGoods } from '../cards/rechargeGoods';
import { couponName, couponPlans, serves } from '../checkout/couponPlans';
import { listBody } from '../pageOf';
import { goodsCard } from './goodsCard';
import { goodsPicture } from './goodsPicture';
import type { ShopGoods } from './Shop';
import { shownGoods } from './shownGoods';

const WITHDRAWN = 1;

/** What can be bought, with its specifications. */
export const goods: CityPart = (city) => {
  const detail = (goods: ShopGoods, user?: CityUser): GoodsDetail => {
    const { SALE_PRICE, LIST_PRICE } = goodsCard(city, goods);
    const { id, store, isWithdrawn } = goods;
    const { PICS, ...shown } = shownGoods(city, goods);
    // One for these goods says more than one for the whole shop.
    const plan = couponPlans.findLast((one) => serves(city, one, goods));
    return {
      ...shown,
      NAME: goods.name,
      IMAGES: PICS,
      STORE_ID: store.id,
      STORE_NAME: store.name,
      ...(goods.brand && { BRAND_CN_NAME: goods.brand }),
      ...(plan && { COUPON_ITEM: { NAME: couponName(plan) } }),
      IS_FAVORITE: user?.favourites.has(id) ? 1 : 0,
      STATE: isWithdrawn ? WITHDRAWN : 0,
      STOCK: goods.skus.reduce((sum, { stock }) => sum + stock, 0),
      IS_STAFF_PAY: store.isForStaff ? 1 : 0,
      QUOTA: goods.quota,
      // What nobody can buy has no price.
      ...(!isWithdrawn && { SALE_PRICE, LIST_PRICE }),
      SKU_PROP: goods.properties,
      SKU_MAP: Object.fromEntries(
        (isWithdrawn ? [] : goods.skus).map(({ id, props, propsName, price, stock }) => [
          props,
          {
            skuid: id,
            sale_price: yuanText(price),
            stock,
            ...(props && { small_pic: goodsPicture(city, goods, 240, ` ${propsName}`) }),
          },
        ]),
      ),
    };
  };

  return [
    answer(goodsDetail, ({ SPU_ID }, { user }) => {
      const recharge = rechargeGoods.find((one) => one.SPU_ID === SPU_ID);
      if (recharge) return recharge;
      const found = city.shop.goodsWith(SPU_ID);
      if (!found) throw new Refusal(UNKNOWN_GOODS, '商品不存在或已下架');
      return detail(found, user);
    }),
    answer(recommendedGoods, (asked) => {
      const shown = city.shop.goods.filter(({ isWithdrawn, store }) => !isWithdrawn && !store.isForStaff);
      return listBody(
        shown.map((one) => goodsCard(city, one)),
        asked,
      );
    }),
  ];
};
